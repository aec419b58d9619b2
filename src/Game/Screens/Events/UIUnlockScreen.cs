/// <summary>Presents a newly hired helper.</summary>
public sealed class UIUnlockScreen : UIBaseScreen
{
    public Label title = null!;
    public Image image = null!;

    public static UIUnlockScreen? instance => SceneSingle<UIUnlockScreen>.Current;

    public void Show(ResourceManager.Type type) { } // TODO

    public void OnClickClose() { } // TODO

    public void test() => Show(ResourceManager.Type.WOOD);

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<UIUnlockScreen>.Current = this;
    }
}
