/// <summary>A recipe of a craft hut.</summary>
public sealed class UICraftUpgrade : UIUpgrade
{
    public Label speedUpgrade = null!;
    public Label speedUpgradeEx = null!;
    public Label capacityUpgrade = null!;
    public Label capacityUpgradeEx = null!;
    public SceneObject unlockSetup = null!;
    public Button unlockButton = null!;
    public Label unlockPrice = null!;
    public Image inputResourceIcon = null!;
    public Label inputResourceName = null!;
    public Label inputResourceAmount = null!;
    public ProgressBar progressBar = null!;
    public Label progressBarText = null!;
    public CraftBuilding.Craftable craftable = null!;

    public void OnClickUnlock() { } // TODO
}
