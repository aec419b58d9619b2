/// <summary>The menu that lists a craft hut's recipes.</summary>
public sealed class UICraftScreen : UIHutScreen
{
    public ListRows<UICraftUpgrade> items = null!;

    public static UICraftScreen? instance => SceneSingleton<UICraftScreen>.Current;

    public void Show(CraftBuilding building)
    {
        Open(building, building.craftables.Count);
        // Removes the rows of the hut shown before; otherwise the new recipes would be added below
        // them.
        items.Clear();
        // The recipe is assigned while the row is being added, before Init supplies the upgrade,
        // because the row's Refresh needs both.
        foreach (var recipe in building.craftables)
            items.Add(row => row.craftable = recipe).Init(recipe.upgrade);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingleton<UICraftScreen>.Current = this;
    }
}
