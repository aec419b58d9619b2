/// <summary>The map screen: a top-down drawing of the raft and its islands.</summary>
public sealed partial class UIMapScreen : UIBaseScreen
{
    private static readonly Vector3 cameraOffset = new(0, 7.7f, -10);
    private static readonly Vector3 cameraLookOffset = new(0, 4.05f, 0);

    /// <summary>Drawn under owned tiles, a little larger than they are.</summary>
    public Texture texBackground = null!;

    public Texture texTransparent = null!;
    public Texture texNormalTile = null!;

    /// <summary>The icon for sale huts.</summary>
    public Texture texGenericBuilding = null!;

    public Texture texWarehouseBuilding = null!;

    /// <summary>The icon for tiles that are not owned yet.</summary>
    public Texture texUnlockTile = null!;

    public Texture texPlayerPosition = null!;
    public ScrollView scrollView = null!;
    public RawImage map = null!;

    private readonly MapRenderer mapRenderer = new();

    public static UIMapScreen? instance => SceneSingleton<UIMapScreen>.Current;

    public override void Show()
    {
        Host.Current.Get<OpenScreens>().CloseAll();
        base.Show();
        EnableButtons();
        EngineLog.Info("changing camera");
        UIHudScreen.instance?.HideInstant();
        if (Player.instance is { } player)
            BorrowedCamera.Take(this, player.Transform, cameraOffset, cameraLookOffset, hidesGoods: false);
        BuildMap();
    }

    public override void OnShowAnimationFinished()
    {
        base.OnShowAnimationFinished();
        scrollView.Enabled = true;
    }

    public void OnClickClose() => Hide();

    /// <summary>Opens the minimap without waiting for the hide animation, since zones and offers could trigger in between.</summary>
    public void OnClickOverview()
    {
        Hide();
        UIMinimap.instance?.Show();
    }

    protected override void OnClosing()
    {
        BorrowedCamera.GiveBack(this);
        UIHudScreen.instance?.Show();
        scrollView.Enabled = false;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingleton<UIMapScreen>.Current = this;
    }
}
