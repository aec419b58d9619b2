/// <summary>A row for one collection of a warehouse.</summary>
public sealed class UIWarehouseUpgrade : UILockableUpgrade
{
    /// <summary>Workers get no faster from this level on.</summary>
    private const int FastestLevel = 39;

    /// <summary>The tutorial's pointing hand.</summary>
    public SceneObject handHelper = null!;

    [SetAtRuntime]
    public WarehouseBuilding.Collection collection = null!;

    private bool CanUnlock => !collection.isUnlocked && Currencies.money.CanAfford(collection.unlockPrice);

    public override void Refresh()
    {
        if (upgrade == null)
            return;
        base.Refresh();
        var isFastest = collection.isUnlocked && upgrade.level >= FastestLevel;
        speedUpgrade.Text = "Worker Speed: " + (isFastest ? "MAX" : $"{FormatNumber(upgrade.GetAffect())}%");
        speedUpgradeEx.Text = isFastest ? "" : $"(+{FormatNumber(upgrade.affectMultiplier)}%)";
        capacityUpgrade.Text = $"Capacity: {FormatNumber(upgrade.GetAffect2())}";
        capacityUpgradeEx.Text = $"(+{FormatNumber(upgrade.affect2Multiplier)})";
        ShowLock(!collection.isUnlocked, collection.unlockPrice);
        // A helper can be hired only if its resource can be harvested.
        unlockButton.Interactable &= ResourceManager.GetData(collection.resource) is { resourceUnlocked: true };
    }

    public override void OnClickUnlock()
    {
        if (CanUnlock)
            UIWarehouseScreen.instance?.Hide(Unlock);
    }

    private void Unlock()
    {
        // Check again, since the state may have changed during the hide animation.
        if (!CanUnlock)
            return;
        UIUnlockScreen.instance?.Show(collection.resource);
        collection.isUnlocked = true;
        Currencies.money.Add(-collection.unlockPrice);
        collection.Save();
        collection.AddHelper();
        if (this.IsAlive())
            Refresh();
    }
}
