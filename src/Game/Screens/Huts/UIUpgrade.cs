/// <summary>A row that shows an upgrade and sells its next level.</summary>
public class UIUpgrade : Component
{
    public Upgrade? upgrade;
    public Button buyButton = null!;
    public Label upgradeName = null!;
    public Label level = null!;
    public Label price = null!;
    public Label rvPrice = null!;
    public Label affect = null!;
    public Image icon = null!;

    /// <summary>The next level for a video.</summary>
    public SceneObject rvSetup = null!;

    /// <summary>The next level for money.</summary>
    public SceneObject nonRvSetup = null!;

    /// <summary>The offered level is given once without a video.</summary>
    public bool isFreeRV;

    public bool isRVOffered { get; protected set; }

    public bool isMaxed => upgrade is { isMaxed: true };

    public void Init(Upgrade upgrade) => this.upgrade = upgrade; // TODO

    public virtual void Refresh() { } // TODO

    public virtual void CompletePurchase() => isRVOffered = false; // TODO
}
