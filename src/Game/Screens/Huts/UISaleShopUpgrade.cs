/// <summary>A row for the sale price upgrade of one resource.</summary>
public sealed class UISaleShopUpgrade : UIUpgrade
{
    public Label titleUpgrade = null!;
    public Label titleUpgradeEx = null!;
    public Label titleUpgrade2 = null!;
    public Label titleUpgrade2Ex = null!;

    [SetAtRuntime]
    public SaleBuilding building = null!;

    [SetAtRuntime]
    public ResourceManager.Data resource = null!;

    /// <summary>The tutorial's pointing hand.</summary>
    public SceneObject Helper = null!;

    public override void Refresh()
    {
        if (upgrade == null)
            return;
        // Must run first: it sets the buttons by price and offer, and the lock check at the end
        // overrides them.
        base.Refresh();
        titleUpgrade.Text = $"{upgrade.displayName}: {Currency.Format(resource.value)}";
        titleUpgradeEx.Text = $"(+{Currency.Format(resource.valuePerUpgrade)})";
        // Only the harvest speed stops here. The price part keeps its increment, and the level can
        // still be bought until the upgrade itself is maxed.
        var isFastest = upgrade.level >= ResourceManager.Data.FastestHarvestLevel;
        titleUpgrade2.Text = "Harvest Speed: " + (isFastest ? "MAX" : $"{MathF.Round(upgrade.GetAffect2())}%");
        titleUpgrade2Ex.Text = isFastest ? "" : $"(+{FormatNumber(upgrade.affect2Multiplier)}%)";
        if (resource.resourceUnlocked)
            return;
        // A locked resource can't be upgraded, even when the player has the money or a video is
        // offered.
        buyButton.Interactable = false;
        if (MoneyButton != null)
            MoneyButton.Interactable = false;
    }
}
