/// <summary>The kinds of item of a scene's merge grid.</summary>
public sealed class ItemDatabase : Component
{
    public List<BaseItem> items = [];

    public static ItemDatabase? instance => SceneSingleton<ItemDatabase>.Current;

    /// <summary>Creates an item of a kind; returns null when there is no such kind.</summary>
    public static BaseItem? SpawnItem(string id) => instance?.items.Find(kind => kind.id == id)?.Instantiate();

    protected override void OnCreated() => SceneSingleton<ItemDatabase>.Current = this;
}
