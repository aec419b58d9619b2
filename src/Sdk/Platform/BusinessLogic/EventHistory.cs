using System.Globalization;
using Driftrow.Engine;
using Driftrow.Engine.Ui;
using Norvella.TesterGUI;
using Norvella.Utility;

namespace Norvella.BusinessLogic;

/// <summary>The latest events of one tracker, for the tester page.</summary>
public sealed class EventHistory(string name)
{
    public const int HistoryLength = 20;

    private readonly Queue<(DateTime Time, string Text)> entries = new();

    /// <summary>Raised on the main thread after each new entry.</summary>
    public event Action? Changed;

    public string name { get; } = name;

    public string formattedName { get; } =
        string.Concat(name.Select((character, i) => i > 0 && char.IsUpper(character) ? $" {character}" : $"{character}"));

    public int totalEvents { get; private set; }

    public int entriesRemoved => totalEvents - entries.Count;

    /// <summary>The entries with their local times, oldest first.</summary>
    public IReadOnlyCollection<(DateTime Time, string Text)> Entries => entries;

    public void AddToHistory(string text)
    {
        entries.Enqueue((Clock.Now, text));
        totalEvents++;
        while (entries.Count > HistoryLength)
            entries.Dequeue();
        if (Changed != null)
            ThreadUtility.ExecuteOnMainThread(() => Guard.Raise(Changed));
    }

    internal string GetTitle(string shownName) => $"{shownName} Event Log{(totalEvents > 0 ? $" ({totalEvents})" : "")}";

    /// <summary>Builds the rows that show the history on a tester page.</summary>
    internal IEnumerable<UiElement> BuildRows(IElementFactory factory)
    {
        if (entriesRemoved > 0)
            yield return factory.GetLabel($"({entriesRemoved} earlier entries removed)");
        if (entries.Count == 0)
            yield return factory.GetLabel("Nothing logged yet.");
        foreach (var (time, text) in entries)
        {
            yield return factory.GetValueLabel(
                time.ToString("yyyy-MM-dd  : HH:mm:ss", CultureInfo.InvariantCulture),
                text,
                copyable: false
            );
        }
    }
}
