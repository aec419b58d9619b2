/// <summary>The running quests on the HUD.</summary>
public sealed class UIQuestList : Component
{
    public ListRows<UIQuest> list = null!;

    public void BuildList() { } // TODO

    public void ClearList() => list.Clear();

    public void AddItem(Quest quest) { } // TODO
}
