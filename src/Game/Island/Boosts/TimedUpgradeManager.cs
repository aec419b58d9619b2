/// <summary>Starts, counts down and ends the timed boosts, and shows them on the HUD.</summary>
public sealed class TimedUpgradeManager : Component
{
    public List<TimedUpgrade> upgrades = [];

    /// <summary>The rows of running boosts on the HUD.</summary>
    public ListRows<UITimedBoosterItem> list = null!;

    public SceneObject uiOffersPanel = null!;
    public Color bonusInactiveButtonColor;
    public Color bonusActiveButtonColor;
    public Label goldenToolTimer = null!;
    public SceneObject goldenToolButton = null!;
    public List<Image> goldenToolButtonImages = [];
    public Animator outlineAnimGoldTool = null!;
    public Label doubleIncomeTimer = null!;
    public SceneObject doubleIncomeButton = null!;
    public List<Image> doubleIncomeButtonImages = [];
    public Animator outlineAnimDoubleIncome = null!;
    public float timeInactiveToPulse = 70;

    public static TimedUpgradeManager? instance => SceneSingle<TimedUpgradeManager>.Find();

    public static TimedUpgrade? Get(string id) => instance?.upgrades.Find(boost => boost.id == id);

    /// <summary>Starts a boost, or extends a running one.</summary>
    public TimedUpgrade? Add(string id, double seconds, bool permanent) => null; // TODO

    public void Save() { } // TODO

    public void Load() { } // TODO

    public void ClearExpired() { } // TODO

    public void RebuildUI() { } // TODO

    public void ClearUI() => list.Clear();

    public void AddUIItem(TimedUpgrade upgrade) { } // TODO

    public void RemoveUIItem(TimedUpgrade upgrade) { } // TODO

    public void RefreshUIOffers() { } // TODO

    public void ShowGoldenToolOffer() { } // TODO

    public void ShowDoubleIncome() { } // TODO

    protected override void OnCreated() => SceneSingle<TimedUpgradeManager>.Current = this; // TODO
}
