namespace Norvella.TesterGUI;

public sealed class FPSCounterSettings
{
    /// <summary>Whether frame times are sampled from start-up, not only once the panel was opened.</summary>
    public bool captureInTheBackground = true;

    /// <summary>The number of frames kept, and the graph's width in pixels.</summary>
    public int sampleCount = 240;

    public int textureHeight = 40;
    public ConfigColor32 plotColor = new() { g = 255 };
    public ConfigColor32 guidesColor = new()
    {
        r = 51,
        g = 178,
        b = 178,
        a = 128,
    };
    public ConfigColor32 bgColor = new()
    {
        r = 31,
        g = 102,
        b = 76,
        a = 153,
    };
    public ConfigColor32 bgColorAlt = new()
    {
        r = 102,
        g = 128,
        b = 128,
        a = 153,
    };
    public ConfigColor32 markerColor = new()
    {
        r = 230,
        g = 51,
        b = 51,
    };

    /// <summary>The graph's initial rectangle, in fractions of the screen from its upper left corner.</summary>
    public ConfigRect initialRectNormalized = new()
    {
        x = 0.01f,
        y = 0.01f,
        width = 0.98f,
        height = 0.2f,
    };

    public int fontSize = 20;
    public float opacity = 0.6f;

    /// <summary>Seconds between two redraws.</summary>
    public float textureRefreshInterval = 0.1f;
}
