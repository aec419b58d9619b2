/// <summary>Moves its quest on with each item picked up.</summary>
public sealed class QuestHelperCollectItems : Component
{
    public SpawnType spawnType;

    /// <summary>Stored in this order.</summary>
    public List<SceneObject> items = [];

    public enum SpawnType
    {
        ITEMS_ALWAYS_PRESENT = 0,
        ITEMS_SPAWN_ON_ASSIGN = 1,
    }

    /// <summary>Takes an item, if the quest runs.</summary>
    public bool OnCollected(SceneObject item) => false; // TODO

    public void Load() { } // TODO

    public void Save() { } // TODO

    public sealed class CollectQuestSave
    {
        public List<QuestItemStatus> items = [];
    }

    public sealed class QuestItemStatus
    {
        public bool collected;
    }
}
