/// <summary>The sale price of a resource.</summary>
public sealed class UISaleShopUpgrade : UIUpgrade
{
    public Label titleUpgrade = null!;
    public Label titleUpgradeEx = null!;
    public Label titleUpgrade2 = null!;
    public Label titleUpgrade2Ex = null!;
    public SaleBuilding building = null!;
    public ResourceManager.Data resource = null!;

    /// <summary>A pointing hand.</summary>
    public SceneObject Helper = null!;

    // TODO
}
