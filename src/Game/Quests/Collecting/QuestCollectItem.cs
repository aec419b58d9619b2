/// <summary>An item that a quest wants.</summary>
public sealed class QuestCollectItem : Component
{
    public QuestHelperCollectItems questHelper = null!;
    public readonly EventList onCollectable = new();
    public bool collected;

    public void OnCollect() { } // TODO
}
