namespace Driftrow.Engine.Graphics;

/// <summary>
/// A picture that cameras draw into. It can be shown wherever a texture can, upright, and keeps its last drawing.
/// </summary>
public sealed class RenderTarget(int width, int height) : Texture(width, height)
{
    /// <summary>What the picture shows now, read back from the display: slow, for stills.</summary>
    public override uint[] Pixels => Host.Current.Platform.Graphics.Read(this);

    /// <summary>A copy that later drawings don't change.</summary>
    public Texture ToTexture() => new(Width, Height, Pixels) { Name = Name };

    /// <summary>Fills it with one colour and resets its depth.</summary>
    public void Clear(Color color) => Host.Current.Platform.Graphics.Clear(this, color);

    /// <summary>Frees its GPU memory now. Its contents are lost.</summary>
    public void Release() => Host.Current.Platform.Graphics.Release(this);
}
