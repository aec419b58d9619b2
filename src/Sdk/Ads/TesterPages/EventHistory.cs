/*
 * Shows an event list as a foldout whose entries live in a BusinessLogic.EventHistory, so they do
 * not depend on the UI. AddToHistory records and redraws on the main thread, while
 * GetVisualElement creates the foldout that later redraws fill.
 */
using Driftrow.Engine;
using Driftrow.Engine.Ui;
using Norvella.TesterGUI;
using Norvella.Utility;

namespace Norvella.Advertisements.Selectors;

/// <summary>A section for tester pages that lists the latest events with their times.</summary>
public sealed class EventHistory(string name)
{
    public const int HistoryLength = BusinessLogic.EventHistory.HistoryLength;

    private readonly BusinessLogic.EventHistory eventHistory = new(name);
    private Foldout? contentsFoldout;
    private IElementFactory? elementFactory;

    /// <summary>Adds an event. Safe to call from any thread.</summary>
    public void AddToHistory(string text) =>
        ThreadUtility.ExecuteOnMainThread(() =>
        {
            eventHistory.AddToHistory(text);
            Rebuild();
        });

    public UiElement GetVisualElement(IElementFactory factory)
    {
        elementFactory = factory;
        contentsFoldout = factory.GetSubFoldout(eventHistory.name);
        Rebuild();
        return contentsFoldout;
    }

    private void Rebuild()
    {
        // Events can arrive before GetVisualElement has run or after its foldout is gone. They are
        // already recorded by then, and the next GetVisualElement call shows them.
        if (elementFactory == null || !contentsFoldout.IsAlive())
            return;
        contentsFoldout.Title = eventHistory.GetTitle(eventHistory.name);
        contentsFoldout.Clear();
        foreach (var row in eventHistory.BuildRows(elementFactory))
            contentsFoldout.Put(row);
    }
}
