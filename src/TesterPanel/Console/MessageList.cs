/*
 * Keeps console messages in a bounded list for live capture, or without a limit for a file's
 * lines, numbered from 1.
 */
namespace Norvella.TesterGUI;

public sealed class MessageList(int capacity, int removeOverlap) : LimitedList<ConsoleMessage>(capacity, removeOverlap)
{
    /// <summary>An unbounded list of a file's lines.</summary>
    public MessageList(string[] lines)
        : this(0, 0) => list.AddRange(lines.Select(static (line, index) => new ConsoleMessage(line, null, EngineLogType.Log, index + 1)));
}
