/// <summary>The menu that lists a warehouse's collections.</summary>
public sealed class UIWarehouseScreen : UIHutScreen
{
    public ListRows<UIWarehouseUpgrade> items = null!;

    public static UIWarehouseScreen? instance => SceneSingleton<UIWarehouseScreen>.Current;

    /// <summary>
    /// Evaluated lazily, so it yields the hands of the rows shown when it is enumerated.
    /// </summary>
    protected override IEnumerable<SceneObject> Hands => items.Shown.Select(static row => row.handHelper);

    public void Show(WarehouseBuilding building)
    {
        Open(building, building.collections.Count);
        items.Clear();
        foreach (var collection in building.collections)
        {
            // A collection without an upgrade gets no row. The collection is assigned before Init,
            // because Init calls Refresh, which reads its lock state and price.
            if (collection.upgrade is { } upgrade)
                items.Add(row => row.collection = collection).Init(upgrade);
        }

        ShowHelp();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingleton<UIWarehouseScreen>.Current = this;
    }
}
