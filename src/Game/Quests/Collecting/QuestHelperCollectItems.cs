/// <summary>Advances its quest for each item collected.</summary>
public sealed class QuestHelperCollectItems : Component
{
    public SpawnType spawnType;

    /// <summary>The items to collect. Their state is saved by index, so keep the order.</summary>
    public List<SceneObject> items = [];

    private Quest quest = null!;

    public enum SpawnType
    {
        ITEMS_ALWAYS_PRESENT = 0,
        ITEMS_SPAWN_ON_ASSIGN = 1,
    }

    private string StorageKey => quest.id + ".collection";

    /// <summary>Collects an item; returns false if the quest is not active.</summary>
    public bool OnCollected(SceneObject item)
    {
        if (!quest.active)
            return false;
        quest.Progress(1);
        item.SetActive(false);
        Save();
        return true;
    }

    /// <summary>Hides the items that were taken, and shows the others.</summary>
    public void Load()
    {
        var stored = Preferences.GetText(StorageKey);
        if (stored.Length == 0 || !StoredText.TryRead<CollectQuestSave>(stored, out var data))
            return;
        foreach (var (item, status) in items.Zip(data!.items))
        {
            if (status != null)
                item.SetActive(!status.collected);
        }
    }

    public void Save() =>
        Preferences.SetText(
            StorageKey,
            RecordJson.Write(
                new CollectQuestSave { items = items.ConvertAll(static item => new QuestItemStatus { collected = !item.ActiveSelf }) }
            )
        );

    protected override void OnCreated()
    {
        quest = Get<Quest>()!;
        quest.onAssigned.Add(MakeItemsCollectable);
        if (items.Count != quest.progressTargetValue)
            EngineLog.Error($"Quest {quest.id} has mismatched target progress!");
        foreach (var item in items)
        {
            if (item.Get<QuestCollectItem>() is { } existing)
                existing.questHelper = this;
            else
                item.Add<QuestCollectItem>(added => added.questHelper = this);
        }
    }

    protected override void OnStarted()
    {
        var showItems = !quest.completed && (spawnType == SpawnType.ITEMS_ALWAYS_PRESENT || quest.active);
        items.ForEach(item => item.SetActive(showItems));
        Load();
    }

    private void MakeItemsCollectable()
    {
        if (spawnType == SpawnType.ITEMS_SPAWN_ON_ASSIGN)
        {
            items.ForEach(static item => item.SetActive(true));
            // An active quest is reassigned at launch, so hide the items that were already collected.
            Load();
        }

        items.ForEach(static item => item.Get<QuestCollectItem>()!.onCollectable.Invoke());
    }

    public sealed class CollectQuestSave
    {
        public List<QuestItemStatus> items = [];
    }

    public sealed class QuestItemStatus
    {
        public bool collected;
    }
}
