/// <summary>A row for something that must be unlocked before it can be upgraded.</summary>
public abstract class UILockableUpgrade : UIUpgrade
{
    public Label speedUpgrade = null!;
    public Label speedUpgradeEx = null!;
    public Label capacityUpgrade = null!;
    public Label capacityUpgradeEx = null!;

    /// <summary>Shown in place of the upgrade while it is locked.</summary>
    public SceneObject unlockSetup = null!;

    public Button unlockButton = null!;
    public Label unlockPrice = null!;

    public abstract void OnClickUnlock();

    /// <summary>Shows either the upgrade controls or the unlock button.</summary>
    protected void ShowLock(bool isLocked, float priceToUnlock)
    {
        buyButton.Object.SetActive(!isLocked);
        unlockSetup.SetActive(isLocked);
        level.Object.SetActive(!isLocked);
        unlockPrice.Text = Currency.Format(priceToUnlock);
        unlockButton.Interactable = Currencies.money.CanAfford(priceToUnlock);
        if (!isLocked)
            return;
        capacityUpgradeEx.Text = "";
        speedUpgradeEx.Text = "";
        nonRvSetup.SetActive(false);
        rvSetup.SetActive(false);
    }
}
