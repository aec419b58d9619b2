/// <summary>Upgrades by their id.</summary>
public sealed class UpgradeManager : Component
{
    public List<Upgrade> upgrades = [];

    public static UpgradeManager? instance => SceneSingle<UpgradeManager>.Current;

    public static void Refresh() => instance?.upgrades.ForEach(static upgrade => upgrade.Refresh());

    public static Upgrade? Get(string id) => instance?.upgrades.Find(upgrade => upgrade.id == id);

    /// <summary>Takes the upgrades of all rows below its own object.</summary>
    public void AutoFill() =>
        upgrades = [.. GetAllInChildren<UIUpgrade>(includeInactive: true).Select(static row => row.upgrade).OfType<Upgrade>()];

    protected override void OnCreated() => SceneSingle<UpgradeManager>.Current = this;
}
