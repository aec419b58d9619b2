/*
 * Turns the messages of the list given to SetBuffer into label rows. BindItem fills a row from one
 * message: Shorten cuts the text and ColorOf picks the colour. Both read the shared settings at
 * that moment, so a changed setting shows only once a row is bound again.
 */
namespace Norvella.TesterGUI;

/// <summary>Creates the console's rows and binds messages to them.</summary>
public sealed class ConsoleLineHandler(ConsoleLineHandlerConfiguration settings)
{
    private MessageList buffer = new([]);

    /// <summary>The number of messages in the displayed list.</summary>
    public int Count => buffer.Count;

    public void SetBuffer(MessageList messages) => buffer = messages;

    public UiElement MakeItem() => Controls.Label("", UIStyles.consoleLine);

    public void BindItem(UiElement element, int index)
    {
        // An index equal to Count is rejected too; the row then keeps its former content.
        if (index >= buffer.Count)
        {
            Log.Error($"requested index {index} is larger than {buffer.Count}");
            return;
        }

        if (element is not Label label)
            return;
        var message = buffer.list[index];
        var text = Shorten(message.message);
        label.Text = settings.lineNumbers ? $"{message.sequenceNumber} {text}" : text;
        var color = ColorOf(message);
        if (label.Color != color)
            label.Color = color;
    }

    private string Shorten(string text)
    {
        if (settings.useMessageZoom)
        {
            // Both clamps keep AsSpan within the text. For 50 characters, start 20 and length 200,
            // the length becomes 30; a start of 60 becomes 50 and leaves nothing between the
            // brackets. Zoomed text skips the length limit below.
            var start = Math.Clamp(settings.zoomStart, 0, text.Length);
            return $"〖  {text.AsSpan(start, Math.Clamp(settings.zoomLength, 0, text.Length - start))} 〗";
        }

        // A negative limit turns trimming off.
        var limit = settings.maxMessageLen;
        return limit >= 0 && text.Length > limit ? $"{text.AsSpan(0, limit)} (log trimmed)" : text;
    }

    private Color ColorOf(ConsoleMessage message)
    {
        if (settings.enableColorFiltering)
        {
            var comparison = settings.caseInsensitive ? StringComparison.OrdinalIgnoreCase : StringComparison.Ordinal;
            // The first enabled rule that matches wins, so the order of the rules matters. A
            // message without a match is dimmed.
            var match = settings.settings.ColorRules.FirstOrDefault(rule =>
                rule.enabled && message.message.Contains(rule.filterString, comparison)
            );
            return match?.color.ToColor() ?? UIStyles.dimColor;
        }

        return message.type switch
        {
            EngineLogType.Error => UIStyles.errorColor,
            EngineLogType.Exception => UIStyles.exceptionColor,
            EngineLogType.Warning => UIStyles.warningColor,
            _ => UIStyles.normalColor,
        };
    }
}
