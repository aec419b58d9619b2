/// <summary>The running quests on the HUD.</summary>
public sealed class UIQuestList : Component
{
    public ListRows<UIQuest> list = null!;

    /// <summary>
    /// Clears first because the whole active list is added again; kept rows would appear twice.
    /// </summary>
    public void BuildList()
    {
        ClearList();
        Quest.activeQuests.ForEach(AddItem);
    }

    public void ClearList() => list.Clear();

    public void AddItem(Quest quest) => list.Add(row => row.Init(quest));

    protected override void OnCreated()
    {
        Quest.onActiveQuestListChanged.Add(BuildList);
        // ResetQuest removes quests without raising the list event, so a prestige must clear the
        // rows here.
        PrestigeManager.onPrestige.Add(ClearList);
    }

    protected override void OnDestroyed()
    {
        Quest.onActiveQuestListChanged.Remove(BuildList);
        PrestigeManager.onPrestige.Remove(ClearList);
    }
}
