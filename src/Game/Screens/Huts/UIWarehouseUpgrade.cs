/// <summary>A collection of a warehouse.</summary>
public sealed class UIWarehouseUpgrade : UIUpgrade
{
    public Label speedUpgrade = null!;
    public Label speedUpgradeEx = null!;
    public Label capacityUpgrade = null!;
    public Label capacityUpgradeEx = null!;
    public SceneObject unlockSetup = null!;
    public Button unlockButton = null!;
    public Label unlockPrice = null!;

    /// <summary>A pointing hand.</summary>
    public SceneObject handHelper = null!;

    public WarehouseBuilding.Collection collection = null!;

    public void OnClickUnlock() { } // TODO
}
