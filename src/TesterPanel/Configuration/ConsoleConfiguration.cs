namespace Norvella.TesterGUI;

public sealed class ConsoleConfiguration
{
    private const string EngineName = "Engine";

    public bool showConsole = true;
    public int bufferLength = 3000;

    /// <summary>How many of the oldest messages are dropped at once when the buffer is full.</summary>
    public int bufferRemoveChunk = 100;

    /// <summary>Longer messages are truncated for display; negative for no limit.</summary>
    public int maxMessageLen = 300;

    public List<ColorFilterConfiguration?>? colorFilters =
    [
        Rule("ZpsdkSelector", r: 0.2f, g: 0.7f, b: 0.2f),
        Rule("Advertisements", r: 0.6f, g: 0.4f, b: 0.8f),
        Rule(EngineName, r: 0.8f, g: 0.2f, b: 0.7f),
        Rule("CrossPromotion", r: 0.6f, g: 0.4f, b: 0.4f),
        Rule("the", r: 0.6f, g: 0.7f, b: 0.4f),
    ];

    public List<string?>? predefinedFilters = ["ZpsdkSelector", "Advertisements", "CrossPromotion", EngineName, "error"];

    /// <summary>The colour rules that have a text and a colour.</summary>
    public IEnumerable<ColorFilterConfiguration> ColorRules =>
        (colorFilters ?? []).OfType<ColorFilterConfiguration>().Where(static rule => rule is { filterString: not null, color: not null });

    private static ColorFilterConfiguration Rule(string text, float r, float g, float b) =>
        new()
        {
            filterString = text,
            color = new()
            {
                r = r,
                g = g,
                b = b,
            },
            enabled = false,
        };
}
