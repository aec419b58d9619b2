/// <summary>Loops a downloaded animation on the <see cref="RawImage"/> of its object.</summary>
public sealed class RawImageGIFHelper : Component
{
    public ImageDownloader.ImageData data = new();

    /// <summary>Ignored: the animation always loops.</summary>
    public bool loop = true;

    /// <summary>The playback speed multiplier; 0 pauses the animation.</summary>
    public float Speed = 1;

    private float t;
    private int index;
    private bool animate;

    public RawImage image => Get<RawImage>()!;

    public Texture CurrentTexture => data.frames[index % data.frames.Length];

    public float CurrentDelay => data.frameDelays[index % data.frames.Length];

    /// <summary>Shows a still image immediately. An animation first appears with its second frame, after the delay of the first.</summary>
    public void Setup(ImageDownloader.ImageData data, float speed = 1, bool loop = true)
    {
        this.data = data;
        Speed = speed;
        this.loop = loop;
        t = 0;
        index = 0;
        animate = data.IsGif;
        if (!animate)
            image.Texture = data.texture;
    }

    public void SetSpeed(float speed) => Speed = speed;

    public void SetFrame(int Frame)
    {
        if (!animate)
            return;
        index = Frame;
        image.Texture = CurrentTexture;
    }

    protected override void OnFrame()
    {
        if (!animate || Speed == 0)
            return;
        t += Speed * Clock.Delta;
        if (t <= CurrentDelay)
            return;
        t = 0;
        SetFrame(index + 1);
    }
}
