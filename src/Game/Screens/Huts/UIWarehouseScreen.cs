/// <summary>The collections of a warehouse.</summary>
public sealed class UIWarehouseScreen : UIBaseScreen
{
    public UiElement box = null!;
    public ListRows<UIWarehouseUpgrade> items = null!;
    public bool showHelp;
    public int indexForHelp;

    public static UIWarehouseScreen? instance => SceneSingle<UIWarehouseScreen>.Current;

    public void Show(WarehouseBuilding building) { } // TODO

    /// <summary>Shows or hides the pointing hand of a row.</summary>
    public void ToggleHelp(int index) { } // TODO

    public void OnClickClose() { } // TODO

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<UIWarehouseScreen>.Current = this;
    }
}
