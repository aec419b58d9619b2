namespace Norvella.TesterGUI;

/// <summary>The console's filter and display options, as set on its page.</summary>
public sealed class ConsoleLineHandlerConfiguration(ConsoleConfiguration settings)
{
    public readonly ConsoleConfiguration settings = settings;

    /// <summary>Rows are coloured by rule instead of by log type.</summary>
    public bool enableColorFiltering;

    public bool dimNotColored = true;
    public float notColoredOpacity = 0.4f;
    public bool lineNumbers;
    public bool caseInsensitive;
    public bool invertFilter;
    public int maxMessageLen = settings.maxMessageLen;

    /// <summary>Rows show only the characters from <see cref="zoomStart"/> on, at most <see cref="zoomLength"/>.</summary>
    public bool useMessageZoom;

    public int zoomStart = 20;
    public int zoomLength = 200;
}
