/*
 * Turns a buffer of frame times into a bar graph with one texture column for each sample, and
 * keeps it placed on the screen. PrepareTexture builds a background once for each opacity;
 * RedrawTexture copies it, draws the bars over it and updates the two text lines. OnGUI then shows
 * the texture and the text, building the canvas when there is none. The edge properties keep
 * currentRect up to date, and OnGUI recomputes it when the window size changes.
 */
using System.Numerics;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Norvella.TesterGUI;

/// <summary>Draws frame times as bars into a texture, and shows it on a canvas just above the panel, which ignores the pointer.</summary>
public sealed class FpsGraphDisplayer
{
    /// <summary>
    /// Stands in the buffer in place of a frame time and is drawn as a nearly full-height line. It
    /// is negative, so it can't be mistaken for a duration.
    /// </summary>
    public const float specialMarkerValue = -1;

    private const float averageWeight = 0.1f;
    /// <summary>
    /// The time span that equals the full texture height.
    /// </summary>
    private const float maxFrameTime = 0.1f;
    private const float minFrameTime = 1f / 90;
    private const int StripeCount = 16;
    private const uint Grey = 0x80808080;
    private const float TextInset = 5;

    private readonly FPSCounterSettings settings;
    private readonly FrameTimeBuffer buffer;
    private readonly float timeToPixelRatio;

    // Both pixel arrays have the bottom row first.
    private readonly uint[] mPixelsBg;
    private readonly uint[] mPixels;

    private double lastRefresh;
    private uint plotColor;
    private uint markerColor;
    /// <summary>
    /// Zero means that no average exists yet.
    /// </summary>
    private float averageTime;
    private float lastTime;
    private Canvas? canvas;
    private RawImage picture = null!;
    private Label[] labels = [];
    private Vector2 screen;

    public FpsGraphDisplayer(FPSCounterSettings settings, FrameTimeBuffer buffer)
    {
        this.settings = settings;
        this.buffer = buffer;
        texture = new Texture(buffer.length, Math.Max(1, settings.textureHeight)) { IsSmooth = false, Name = "FPS graph" };
        // Width and Height read the texture, so it must exist before these arrays and the ratio.
        mPixelsBg = new uint[Width * Height];
        mPixels = new uint[Width * Height];
        // Pixels per second: a height of 100 gives 1000, or one pixel per millisecond.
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
            // Written to the shared settings object. The pixel colours contain the opacity, so
            // they must be computed again.
            settings.opacity = value;
            PrepareTexture();
        }
    }

    /// <summary>The left edge as a fraction of the screen. Like the other edges, it is measured from the upper left.</summary>
    public float XStart
    {
        get;
        set => SetEdge(out field, value);
    }

    public float XEnd
    {
        get;
        set => SetEdge(out field, value);
    }

    public float YStart
    {
        get;
        set => SetEdge(out field, value);
    }

    public float YEnd
    {
        get;
        set => SetEdge(out field, value);
    }

    /// <summary>The graph's rectangle in pixels from the upper left.</summary>
    public UiRect currentRect { get; private set; }

    private int Width => texture.Width;

    private int Height => texture.Height;

    private static Vector2 ScreenSize => Host.Current.Platform.Window.Size;

    /// <summary>Builds the background with its stripes and guides.</summary>
    public void PrepareTexture()
    {
        plotColor = settings.plotColor.ToPixel(Opacity);
        markerColor = settings.markerColor.ToPixel(Opacity);
        Array.Fill(mPixelsBg, settings.bgColor.ToPixel(Opacity));
        // A width of 256 gives a stripe at each 16th column. Below 16 columns the division gives
        // 0, and Max keeps the loop moving.
        for (var column = 0; column < Width; column += Math.Max(1, Width / StripeCount))
        {
            FillColumn(mPixelsBg, column, Height, settings.bgColorAlt.ToPixel(Opacity));
        }

        if (Width >= 2)
            FillColumn(mPixelsBg, Width - 2, Height, Grey);
        // Guide lines at 30 and 60 percent of the height. The row is computed before it is
        // multiplied by Width, so that the fill starts at the beginning of a row: a height of 100
        // gives rows 30 and 60.
        Array.Fill(mPixelsBg, settings.guidesColor.ToPixel(Opacity), Height * 3 / 10 * Width, Width);
        Array.Fill(mPixelsBg, settings.guidesColor.ToPixel(Opacity), Height * 6 / 10 * Width, Width);
    }

    /// <summary>Draws the samples and updates the text, at most once in the configured interval.</summary>
    public void RedrawTexture()
    {
        // The text is updated behind this check too, so the average advances once for each redraw
        // and not for each frame.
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

        // The texture wants the top row first, so the rows are copied in reverse: with a height of
        // 100, row 0 goes to row 99.
        for (var row = 0; row < Height; row++)
            Array.Copy(mPixels, row * Width, texture.Pixels, (Height - 1 - row) * Width, Width);
        texture.Apply();
    }

    /// <param name="rect">The rectangle, measured from the upper left.</param>
    /// <param name="normalized">Whether the rectangle is in fractions of the screen instead of pixels.</param>
    public void SetRect(UiRect rect, bool normalized)
    {
        // A pixel rectangle is divided by the window size, which is raised to at least 1 to avoid
        // a division by zero. In a window 1000 pixels wide, X 100 and Width 300 give the edges 0.1
        // and 0.4.
        var fullSize = normalized ? Vector2.One : Vector2.Max(ScreenSize, Vector2.One);
        XStart = rect.X / fullSize.X;
        XEnd = (rect.X + rect.Width) / fullSize.X;
        YStart = rect.Y / fullSize.Y;
        YEnd = (rect.Y + rect.Height) / fullSize.Y;
    }

    public void RecaluclateRect()
    {
        // Remembered so that OnGUI can detect a resized window.
        screen = ScreenSize;
        var (start, end) = (new Vector2(XStart, YStart), new Vector2(XEnd, YEnd));
        // Min and Abs accept edges in either order: 0.98 to 0.02 gives the same rectangle as 0.02
        // to 0.98.
        currentRect = new UiRect(Vector2.Min(start, end) * screen, Vector2.Abs(end - start) * screen);
    }

    /// <summary>Creates or updates the graph's elements on the screen.</summary>
    public void OnGUI()
    {
        if (screen != ScreenSize)
            RecaluclateRect();
        // Also true after RemoveFromScreen, which destroys the canvas but leaves the field set.
        if (!canvas.IsAlive())
            BuildElements();
        picture.SetSize(currentRect.Width, currentRect.Height);
        // Y is negated because currentRect counts downwards, while positions on the canvas count
        // upwards from the top anchor.
        picture.Position = new Vector2(currentRect.X, -currentRect.Y);
        for (var i = 0; i < labels.Length; i++)
            labels[i].Text = stats[i];
    }

    public void RemoveFromScreen() => Scenes.Destroy(canvas?.Object);

    /// <summary>
    /// Rounds up, so 0.0162 seconds shows as 17ms. Zero means no data here and in Fps, where it
    /// would otherwise divide by zero.
    /// </summary>
    private static string Milliseconds(float seconds) => seconds == 0 ? "NaN" : $"{MathF.Ceiling(seconds * 1000)}ms";

    /// <summary>
    /// Rounds to one decimal: 0.0162 seconds gives 617 / 10, which is 61.7 FPS.
    /// </summary>
    private static string Fps(float seconds) => seconds == 0 ? "NaN" : $"{MathF.Round(10 / seconds) / 10} FPS";

    /// <summary>
    /// A frame of 1/90 second gets 3 pixels. With a height of 100, 0.02 seconds gives 9 + 3 = 12
    /// pixels, and long frames stop at the full height. A sample of 0 gives a negative height, for
    /// which FillColumn draws nothing.
    /// </summary>
    private int BarHeight(float seconds) => (int)Math.Min(Height, MathF.Ceiling((seconds - minFrameTime) * timeToPixelRatio) + 3);

    private void FillColumn(uint[] pixels, int column, int rows, uint color)
    {
        for (var row = 0; row < rows; row++)
            pixels[column + (row * Width)] = color;
    }

    private void UpdateStats()
    {
        // A marker is no duration, so the last real frame time is kept.
        if (buffer.lastAddedValue != specialMarkerValue)
            lastTime = buffer.lastAddedValue;
        // Starts the average at the first time instead of letting it climb from zero.
        if (averageTime == 0)
            averageTime = lastTime;
        // Moves a tenth of the way to the newest time: an average of 0.020 and a last time of
        // 0.030 give 0.021.
        averageTime = (lastTime * averageWeight) + (averageTime * (1 - averageWeight));
        var (shortest, longest) = buffer.GetMinMaxFromRange();
        // The longest frame time is the lowest frame rate, so it belongs to "Low".
        stats[0] = $"Low: {Milliseconds(longest)}/{Fps(longest)} High: {Milliseconds(shortest)}/{Fps(shortest)}";
        stats[1] = $"Current average  {Fps(averageTime)} last time {Milliseconds(lastTime)} ";
    }

    private void SetEdge(out float edge, float value)
    {
        // Must be stored first, because RecaluclateRect reads the edges back through their
        // properties.
        edge = value;
        RecaluclateRect();
    }

    private void BuildElements()
    {
        canvas = Make<Canvas>("TesterGUI FPS Graph");
        // Keeps the graph when the game changes scenes.
        Scenes.KeepAcrossScenes(canvas.Object);
        // Anchored children of a column ignore the safe area, so positions on this canvas are window pixels.
        canvas.FixedScale = 1;
        canvas.Arrange = Arrangement.Column;
        canvas.SortOrder = (int)TesterGUIConfigNode.Current.DisplayConfiguration.sortingOrder + 1;
        picture = canvas.Put(Make<RawImage>("Graph")).At(Anchors.TopLeft);
        picture.Texture = texture;
        labels = [MakeLabel(0), MakeLabel(1)];
    }

    private Label MakeLabel(int line)
    {
        // The text is more opaque than the graph, to stay readable: an opacity of 0.5 gives 0.75,
        // and 0.8 is capped at 1.
        var look = UIElementExtensions.ToolText with
        {
            Size = settings.fontSize,
            Color = Color.White.WithAlpha(Math.Min(1, Opacity * 1.5f)),
            Outline = 0.08f,
        };
        // Each line starts fontSize + 3 pixels below the previous one: a size of 14 puts them at
        // -5 and -22.
        var label = picture
            .Put(Text("", look))
            .At(Anchors.TopEdge, TextInset, -TextInset - (line * (settings.fontSize + 3)))
            .High(settings.fontSize + 5);
        label.Wraps = false;
        return label;
    }
}
