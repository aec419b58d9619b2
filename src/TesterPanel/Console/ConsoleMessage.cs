namespace Norvella.TesterGUI;

/// <summary>One line of the log. The console's lists share these; they never copy them.</summary>
public sealed class ConsoleMessage(string text, string? stackTrace, EngineLogType type, int sequenceNumber)
{
    /// <summary>The text; that of an exception ends with its stack trace.</summary>
    public readonly string message =
        type == EngineLogType.Exception && !string.IsNullOrEmpty(stackTrace) ? text + Environment.NewLine + stackTrace : text;

    public readonly EngineLogType type = type;

    /// <summary>Counts from 1: the captured messages, or the lines of a replayed file.</summary>
    public readonly int sequenceNumber = sequenceNumber;
}
