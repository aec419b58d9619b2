namespace Norvella.TesterGUI;

/// <summary>One log message. The console's lists share the same instances.</summary>
public sealed class ConsoleMessage(string text, string? stackTrace, EngineLogType type, int sequenceNumber)
{
    /// <summary>The message text; for an exception it ends with the stack trace.</summary>
    public readonly string message =
        type == EngineLogType.Exception && !string.IsNullOrEmpty(stackTrace) ? text + Environment.NewLine + stackTrace : text;

    public readonly EngineLogType type = type;

    /// <summary>The 1-based number of the captured message, or its line number in a replayed file.</summary>
    public readonly int sequenceNumber = sequenceNumber;
}
