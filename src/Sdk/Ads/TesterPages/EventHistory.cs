using System.Globalization;
using Driftrow.Engine;
using Driftrow.Engine.Ui;
using Norvella.TesterGUI;
using Norvella.Utility;

namespace Norvella.Advertisements.Selectors;

/// <summary>A section for tester pages that lists the latest events with their times.</summary>
public sealed class EventHistory(string name)
{
    public const int HistoryLength = 20;

    private readonly Queue<(DateTime Time, string Text)> eventHistory = new();
    private Foldout? contentsFoldout;
    private IElementFactory? elementFactory;
    private int entriesRemoved;
    private int totalEvents;

    /// <summary>Any thread may call.</summary>
    public void AddToHistory(string text) => ThreadUtility.ExecuteOnMainThread(() =>
    {
        eventHistory.Enqueue((Clock.Now, text));
        totalEvents++;
        for (; eventHistory.Count > HistoryLength; entriesRemoved++) eventHistory.Dequeue();
        Rebuild();
    });

    public UiElement GetVisualElement(IElementFactory factory)
    {
        (elementFactory, contentsFoldout) = (factory, factory.GetSubFoldout(name));
        Rebuild();
        return contentsFoldout;
    }

    private void Rebuild()
    {
        if (elementFactory == null || !contentsFoldout.IsAlive()) return;
        contentsFoldout.Title = $"{name} Event Log" + (totalEvents > 0 ? $" ({totalEvents})" : "");
        contentsFoldout.Clear();
        if (entriesRemoved > 0) contentsFoldout.Put(elementFactory.GetLabel($"({entriesRemoved} earlier entries removed)"));
        if (eventHistory.Count == 0) contentsFoldout.Put(elementFactory.GetLabel("Nothing logged yet."));
        foreach (var (time, text) in eventHistory)
        {
            contentsFoldout.Put(elementFactory.GetValueLabel(time.ToString("yyyy-MM-dd  : HH:mm:ss", CultureInfo.InvariantCulture), text, copyable: false));
        }
    }
}
