/// <summary>The recipes of a craft hut.</summary>
public sealed class UICraftScreen : UIBaseScreen
{
    public UiElement box = null!;
    public ListRows<UICraftUpgrade> items = null!;

    public static UICraftScreen? instance => SceneSingle<UICraftScreen>.Current;

    public void Show(CraftBuilding building) { } // TODO

    public void OnClickClose() { } // TODO

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<UICraftScreen>.Current = this;
    }
}
