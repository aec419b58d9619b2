/*
 * Shows one recipe with its input, output, idle production time and capacity, and lets the player
 * buy it while it is locked. The recipe is assigned first and the upgrade after it; Refresh then
 * fills the texts and picks the locked or unlocked look. OnFrame updates only the production
 * progress, so changes to price, lock or level need a Refresh.
 */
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
        // Without an upgrade there are no numbers to show yet.
        if (upgrade == null)
            return;
        base.Refresh();
        var input = ResourceManager.GetData(craftable.inputResource.resource);
        icon.Sprite = ResourceManager.GetData(craftable.outputResource)?.icon;
        inputResourceIcon.Sprite = input?.icon;
        inputResourceName.Text = input?.name ?? "";
        inputResourceAmount.Text = $"{craftable.inputResource.amount}";
        var capacity = FormatNumber(upgrade.GetAffect2());
        speedUpgrade.Text = $"Idle Production Time: {Green(FormatMinutes(craftable.idleProductionTime))}";
        speedUpgradeEx.Text = isMaxed ? "" : $"(-{FormatNumber(upgrade.affectMultiplier)}%)";
        capacityUpgrade.Text = $"Capacity: {(craftable.isUnlocked ? Green(capacity) : capacity)}";
        capacityUpgradeEx.Text = isMaxed ? "" : $"(+{FormatNumber(upgrade.affect2Multiplier)})";
        progressBar.Object.SetActive(craftable.isUnlocked);
        // Must stay last: for a locked recipe it empties the two bonus labels filled above and
        // hides the purchase controls.
        ShowLock(!craftable.isUnlocked, craftable.unlockPrice);
    }

    public override void OnClickUnlock()
    {
        // Checked again here because the button's state dates from the last Refresh, and the money
        // may have changed since.
        if (craftable.isUnlocked || !Currencies.money.CanAfford(craftable.unlockPrice))
            return;
        Currencies.money.Add(-craftable.unlockPrice);
        craftable.isUnlocked = true;
        // Saved after the flag is set, so that the unlocked state is what gets stored; OnUnlocked
        // follows once the row is up to date.
        craftable.Save();
        Refresh();
        craftable.OnUnlocked();
    }

    protected override void OnStarted() => unlockButton.IsSilent = true;

    protected override void OnFrame()
    {
        // Rounded up so that text and bar move in whole seconds. With a total of 90 and a timer of
        // 29.3, elapsed is 30, the text 1:00 and the bar a third full.
        var elapsed = MathF.Ceiling(craftable.idleProductionTimer);
        var total = craftable.idleProductionTime;
        progressBarText.Text = FormatMinutes(total - elapsed);
        // A total of 0 would divide by zero, so the bar stays empty.
        progressBar.Value = total > 0 ? elapsed / total : 0;
    }

    private static string Green(string text) => $"<color=#4D8925>{text}</color>";

    private static string FormatMinutes(float seconds) => TimeSpan.FromSeconds(seconds).ToString(@"m\:ss", CultureInfo.InvariantCulture);
}
