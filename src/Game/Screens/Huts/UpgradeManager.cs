/// <summary>Upgrades by their id.</summary>
public sealed class UpgradeManager : Component
{
    public List<Upgrade> upgrades = [];

    public static UpgradeManager? instance => SceneSingle<UpgradeManager>.Current;

    public static void Refresh() => instance?.upgrades.ForEach(static upgrade => upgrade.Refresh());

    public static Upgrade? Get(string id) => instance?.upgrades.Find(upgrade => upgrade.id == id);

    public void AutoFill() { } // TODO

    protected override void OnCreated() => SceneSingle<UpgradeManager>.Current = this;
}
