/// <summary>The raft and its islands from above.</summary>
public sealed class UIMapScreen : UIBaseScreen
{
    public Texture texBackground = null!;
    public Texture texTransparent = null!;
    public Texture texNormalTile = null!;
    public Texture texGenericBuilding = null!;
    public Texture texWarehouseBuilding = null!;
    public Texture texUnlockTile = null!;
    public Texture texPlayerPosition = null!;
    public ScrollView scrollView = null!;
    public RawPicture map = null!;

    public static UIMapScreen? instance => SceneSingle<UIMapScreen>.Current;

    public bool CanShowTile(BaseWorldSegment tile) => false; // TODO

    public Texture TileTexture(BaseWorldSegment tile) => texNormalTile; // TODO

    public void OnClickClose() => Hide();

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<UIMapScreen>.Current = this;
    }
}
