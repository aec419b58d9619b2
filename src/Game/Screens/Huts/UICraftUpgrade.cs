using System.Globalization;

/// <summary>A row for one recipe of a craft hut.</summary>
public sealed class UICraftUpgrade : UILockableUpgrade
{
    public Image inputResourceIcon = null!;
    public Label inputResourceName = null!;
    public Label inputResourceAmount = null!;

    /// <summary>Shows the progress of idle production.</summary>
    public ProgressBar progressBar = null!;

    public Label progressBarText = null!;

    [SetAtRuntime]
    public CraftBuilding.Craftable craftable = null!;

    public override void Refresh()
    {
        if (upgrade == null)
            return;
        base.Refresh();
        var input = ResourceManager.GetData(craftable.inputResource.resource);
        icon.Sprite = ResourceManager.GetData(craftable.outputResource)?.icon;
        inputResourceIcon.Sprite = input?.icon;
        inputResourceName.Text = input?.name ?? "";
        inputResourceAmount.Text = $"{craftable.inputResource.amount}";
        var capacity = Plain(upgrade.GetAffect2());
        speedUpgrade.Text = $"Idle Production Time: {Green(Minutes(craftable.idleProductionTime))}";
        speedUpgradeEx.Text = isMaxed ? "" : $"(-{Plain(upgrade.affectMultiplier)}%)";
        capacityUpgrade.Text = $"Capacity: {(craftable.isUnlocked ? Green(capacity) : capacity)}";
        capacityUpgradeEx.Text = isMaxed ? "" : $"(+{Plain(upgrade.affect2Multiplier)})";
        progressBar.Object.SetActive(craftable.isUnlocked);
        ShowLock(!craftable.isUnlocked, craftable.unlockPrice);
    }

    public override void OnClickUnlock()
    {
        if (craftable.isUnlocked || !Currencies.money.CanAfford(craftable.unlockPrice))
            return;
        Currencies.money.Add(-craftable.unlockPrice);
        craftable.isUnlocked = true;
        craftable.Save();
        Refresh();
        craftable.OnUnlocked();
    }

    protected override void OnStarted() => unlockButton.IsSilent = true;

    protected override void OnFrame()
    {
        var done = MathF.Ceiling(craftable.idleProductionTimer);
        var whole = craftable.idleProductionTime;
        progressBarText.Text = Minutes(whole - done);
        progressBar.Value = whole > 0 ? done / whole : 0;
    }

    private static string Green(string text) => $"<color=#4D8925>{text}</color>";

    private static string Minutes(float seconds) => TimeSpan.FromSeconds(seconds).ToString(@"m\:ss", CultureInfo.InvariantCulture);
}
