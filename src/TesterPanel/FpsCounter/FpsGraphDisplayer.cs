namespace Norvella.TesterGUI;

/// <summary>Draws frame times as bars into a texture. Its own pixel arrays have the bottom row first.</summary>
public sealed partial class FpsGraphDisplayer
{
    public const float specialMarkerValue = -1;

    private const float averageWeight = 0.1f;
    private const float maxFrameTime = 0.1f;
    private const float minFrameTime = 1f / 90;
    private const int StripeCount = 16;
    private const uint Grey = 0x80808080;

    private readonly FPSCounterSettings settings;
    private readonly FrameTimeBuffer buffer;
    private readonly uint[] mPixelsBg;
    private readonly uint[] mPixels;
    private readonly float timeToPixelRatio;
    private double lastRefresh;
    private uint plotColor;
    private uint markerColor;
    private float averageTime;
    private float lastTime;

    public FpsGraphDisplayer(FPSCounterSettings settings, FrameTimeBuffer buffer)
    {
        this.settings = settings;
        this.buffer = buffer;
        texture = new Texture(buffer.length, Math.Max(1, settings.textureHeight)) { IsSmooth = false, Name = "FPS graph" };
        mPixelsBg = new uint[Width * Height];
        mPixels = new uint[Width * Height];
        timeToPixelRatio = Height / maxFrameTime;
        var rect = settings.initialRectNormalized;
        SetRect(new UiRect(rect.x, rect.y, rect.width, rect.height), normalized: true);
        PrepareTexture();
    }

    public Texture texture { get; }

    /// <summary>The two lines of text on the graph.</summary>
    public string[] stats { get; } = ["", ""];

    public float Opacity
    {
        get => settings.opacity;
        set
        {
            settings.opacity = value;
            PrepareTexture();
        }
    }

    private int Width => texture.Width;

    private int Height => texture.Height;

    /// <summary>Builds the background with its stripes and guides.</summary>
    public void PrepareTexture()
    {
        plotColor = settings.plotColor.ToPixel(Opacity);
        markerColor = settings.markerColor.ToPixel(Opacity);
        Array.Fill(mPixelsBg, settings.bgColor.ToPixel(Opacity));
        for (var column = 0; column < Width; column += Math.Max(1, Width / StripeCount))
        {
            FillColumn(mPixelsBg, column, Height, settings.bgColorAlt.ToPixel(Opacity));
        }

        if (Width >= 2)
            FillColumn(mPixelsBg, Width - 2, Height, Grey);
        Array.Fill(mPixelsBg, settings.guidesColor.ToPixel(Opacity), Height * 3 / 10 * Width, Width);
        Array.Fill(mPixelsBg, settings.guidesColor.ToPixel(Opacity), Height * 6 / 10 * Width, Width);
    }

    /// <summary>Draws the samples and updates the text, at most once in the configured interval.</summary>
    public void RedrawTexture()
    {
        if (Clock.Realtime - lastRefresh < settings.textureRefreshInterval)
            return;
        lastRefresh = Clock.Realtime;
        UpdateStats();
        mPixelsBg.CopyTo(mPixels, 0);
        for (var column = 0; column < Width; column++)
        {
            var sample = buffer[column];
            if (sample == specialMarkerValue)
                FillColumn(mPixels, column, Height - 1, markerColor);
            else
                FillColumn(mPixels, column, BarHeight(sample), plotColor);
        }

        for (var row = 0; row < Height; row++)
            Array.Copy(mPixels, row * Width, texture.Pixels, (Height - 1 - row) * Width, Width);
        texture.Apply();
    }

    private static string Milliseconds(float seconds) => seconds == 0 ? "NaN" : $"{MathF.Ceiling(seconds * 1000)}ms";

    private static string Fps(float seconds) => seconds == 0 ? "NaN" : $"{MathF.Round(10 / seconds) / 10} FPS";

    private int BarHeight(float seconds) => (int)Math.Min(Height, MathF.Ceiling((seconds - minFrameTime) * timeToPixelRatio) + 3);

    private void FillColumn(uint[] pixels, int column, int rows, uint color)
    {
        for (var row = 0; row < rows; row++)
            pixels[column + (row * Width)] = color;
    }

    private void UpdateStats()
    {
        if (buffer.lastAddedValue != specialMarkerValue)
            lastTime = buffer.lastAddedValue;
        if (averageTime == 0)
            averageTime = lastTime;
        averageTime = (lastTime * averageWeight) + (averageTime * (1 - averageWeight));
        var (shortest, longest) = buffer.GetMinMaxFromRange();
        stats[0] = $"Low: {Milliseconds(longest)}/{Fps(longest)} High: {Milliseconds(shortest)}/{Fps(shortest)}";
        stats[1] = $"Current average  {Fps(averageTime)} last time {Milliseconds(lastTime)} ";
    }
}
