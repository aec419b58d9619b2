/// <summary>Offers double harvest for a video.</summary>
public sealed class UIGoldenToolScreen : UIBaseScreen
{
    public Camera UIOverlayCamera = null!;
    public Label title = null!;
    public Label description = null!;
    public Label time = null!;
    public Button collectButton = null!;
    public Action? onCollect;
    public Action? onCancel;

    public static UIGoldenToolScreen? instance => SceneSingle<UIGoldenToolScreen>.Current;

    public void Show(Transform cameraTarget, string title, string description, string time, Action? onCollect, Action? onCancel) { } // TODO

    public void OnClickGetLoot() { } // TODO

    public void OnClickNoThanks() { } // TODO

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<UIGoldenToolScreen>.Current = this;
    }
}
