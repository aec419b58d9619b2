/// <summary>Looks up upgrades by id.</summary>
public sealed class UpgradeManager : Component
{
    public List<Upgrade> upgrades = [];

    public static UpgradeManager? instance => SceneSingleton<UpgradeManager>.Current;

    public static void Refresh() => instance?.upgrades.ForEach(static upgrade => upgrade.Refresh());

    public static Upgrade? Get(string id) => instance?.upgrades.Find(upgrade => upgrade.id == id);

    /// <summary>Fills the list from the upgrade rows among this object's children.</summary>
    public void AutoFill() =>
        upgrades = [.. GetAllInChildren<UIUpgrade>(includeInactive: true).Select(static row => row.upgrade).OfType<Upgrade>()];

    protected override void OnCreated() => SceneSingleton<UpgradeManager>.Current = this;
}
