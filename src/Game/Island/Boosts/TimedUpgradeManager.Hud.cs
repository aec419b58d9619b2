/*
 * Shows the running boosts and the two offers on the HUD. An active boost gets a row in list,
 * unless its id belongs to an offer button that is switched on, which then shows the timer itself.
 * RefreshUIOffers updates both buttons and counts the refreshes without a boost to time their
 * pulse. ShowGoldenToolOffer and ShowDoubleIncome hide the shared panel, and hand the screen they
 * open a callback that brings it back.
 */
using Code.ZPSDKControllers;

/// <summary>The boosts on the HUD: a row for each active boost, and two offer buttons.</summary>
public sealed partial class TimedUpgradeManager
{
    /// <summary>
    /// The golden harvest screen promises "1 minute", so that text must change together with this
    /// value.
    /// </summary>
    private const double GoldenHarvestTime = 60;

    /// <summary>The rows of running boosts.</summary>
    public ListRows<UITimedBoosterItem>? list;

    /// <summary>The panel with the two offer buttons.</summary>
    public SceneObject? uiOffersPanel;

    public Color bonusInactiveButtonColor;
    public Color bonusActiveButtonColor;
    public Label? goldenToolTimer;
    public SceneObject? goldenToolButton;
    public List<Image> goldenToolButtonImages = [];
    public Animator? outlineAnimGoldTool;
    public float timeSinceLastGoldenTool;
    public Label? doubleIncomeTimer;
    public SceneObject? doubleIncomeButton;
    public List<Image> doubleIncomeButtonImages = [];
    public Animator? outlineAnimDoubleIncome;
    public float timeSinceLastDoubleIncome;

    /// <summary>Seconds after which an unused offer button pulses.</summary>
    public float timeInactiveToPulse = 70;

    public void RebuildUI()
    {
        ClearUI();
        foreach (var boost in upgrades)
        {
            if (boost.isActive)
                AddUIItem(boost);
        }
    }

    public void ClearUI() => list?.Clear();

    /// <summary>Adds a HUD row for a boost, unless its offer button already shows the timer.</summary>
    public void AddUIItem(TimedUpgrade upgrade)
    {
        // The buttons' state is read at the time of the call, so they must be switched on or off
        // before rows are built, or a boost could show both in a row and on its button.
        var hasButton = upgrade.id switch
        {
            "harvest_ALL" => IsOffered(goldenToolButton),
            "income" => IsOffered(doubleIncomeButton),
            _ => false,
        };
        if (!hasButton)
            list?.Add().Init(upgrade);
    }

    public void RemoveUIItem(TimedUpgrade upgrade)
    {
        if (list?.Shown.FirstOrDefault(row => row.upgrade.id == upgrade.id) is { } row)
            list.Remove(row);
    }

    public void RefreshUIOffers()
    {
        if (IsOffered(goldenToolButton) && Get("harvest_ALL") is { } harvest)
        {
            ShowOffer(harvest, goldenToolButton, goldenToolTimer, goldenToolButtonImages);
            // Adds one per call, so idle time is counted in refreshes, not measured. At the
            // default of 70, the 70th refresh in a row without the boost makes the pulse due.
            timeSinceLastGoldenTool = harvest.isActive ? 0 : timeSinceLastGoldenTool + 1;
            UpdatePulse(outlineAnimGoldTool, ref timeSinceLastGoldenTool, timeSinceLastGoldenTool >= timeInactiveToPulse);
        }

        if (!IsOffered(doubleIncomeButton) || Get("income") is not { } income)
            return;
        ShowOffer(income, doubleIncomeButton, doubleIncomeTimer, doubleIncomeButtonImages);
        timeSinceLastDoubleIncome = income.isActive ? 0 : timeSinceLastDoubleIncome + 1;
        UpdatePulse(outlineAnimDoubleIncome, ref timeSinceLastDoubleIncome, timeSinceLastDoubleIncome > timeInactiveToPulse);
    }

    public void ShowGoldenToolOffer()
    {
        if (UIGoldenToolScreen.instance is not { } screen || Player.instance is not { } player)
            return;
        SoundManager.PlaySound(SoundManager.SoundEventType.CLICK);
        // Comes after the null checks: without a screen nothing would call Close, and the panel
        // would stay hidden.
        ShowOffers(false);
        screen.Show(player.Transform, "Golden Harvest", "x2 Resource Harvesting", "1 minute", Collect, Close);

        void Collect()
        {
            Add("harvest_ALL", GoldenHarvestTime, permanent: false);
            // Updates the button while the panel is still hidden, so that it already shows the
            // timer when Close brings it back.
            RefreshUIOffers();
            Close();
        }

        void Close()
        {
            screen.Hide();
            ShowOffers(true);
        }
    }

    public void ShowDoubleIncome()
    {
        if (UIMoraleBoost.instance is not { } screen || Player.instance is not { } player)
            return;
        SoundManager.PlaySound(SoundManager.SoundEventType.CLICK);
        ShowOffers(false);
        screen.Show(player.Transform, RefreshUIOffers, () => ShowOffers(true));
    }

    /// <summary>Shows or hides the two offer buttons.</summary>
    public void ShowOffers(bool on) => uiOffersPanel.OrNull()?.SetActive(on);

    /// <summary>Whether the HUD has this offer button. The remote values decide it at the start; they may change later.</summary>
    private static bool IsOffered(SceneObject? button) => button.OrNull() is { ActiveSelf: true };

    private void ShowOffer(TimedUpgrade boost, SceneObject? offer, Label? timer, List<Image> images)
    {
        if (offer?.Get<Button>() is { } button)
            button.Interactable = boost.IsWorthAVideo;
        timer?.Object.SetActive(boost.isActive);
        if (timer != null)
            timer.Text = boost.isActive ? boost.GetTimeLeftString() : "";
        foreach (var image in images)
            image.Tint = boost.isActive ? bonusActiveButtonColor : bonusInactiveButtonColor;
    }

    /// <summary>
    /// A counter of 0 means that the boost is running, because an idle refresh adds 1 before this
    /// call. After a pulse resets it, the next idle refresh arrives with 1, so Idle does not cut
    /// the pulse off.
    /// </summary>
    private static void UpdatePulse(Animator? outline, ref float idleSeconds, bool isDue)
    {
        if (idleSeconds == 0)
            outline?.Play("Idle");
        if (!isDue)
            return;
        outline?.Play("Pulse", at: 0);
        idleSeconds = 0;
    }
}
