/*
 * Keeps the list of timed boosts, counts them down about once a second, and mirrors them in saved
 * preferences and on the HUD. OnCreated completes the list, attaches the effects, loads the saved
 * state and builds the rows; OnStarted then raises onBegin for the restored boosts, since Load
 * raises nothing. Add starts or extends a boost, and OnFrame takes the time off, lets ClearExpired
 * end what has run out, and refreshes the rest. Effects hang on onBegin and onExpire, so code that
 * changes isActive directly must see to them itself.
 */
using Code.ZPSDKControllers;

/// <summary>
/// Starts, counts down and ends the timed boosts, and shows them on the HUD: a row for each active one, and two buttons that offer one.
/// </summary>
public sealed class TimedUpgradeManager : Component
{
    private const float SpeedBonus = 0.5f;
    private const double MaxHarvestBoostSeconds = 300;
    /// <summary>
    /// The golden harvest screen promises "1 minute", so that text must change together with this
    /// value.
    /// </summary>
    private const double GoldenHarvestTime = 60;
    private const string Key = "TimedUpgrades";

    /// <summary>No boost lasts as long as a day, so a longer stored time is invalid.</summary>
    private const double MaxStoredSeconds = 24 * 60 * 60;

    /// <summary>The boosts defined by the scene, plus a harvest boost for each resource that is added on creation.</summary>
    public List<TimedUpgrade> upgrades = [];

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

    private double lastTick;

    public static TimedUpgradeManager? instance => SceneSingleton<TimedUpgradeManager>.Find();

    /// <summary>
    /// Returns the first boost with the id, so ids in upgrades should be unique. The result is null
    /// for an unknown id or when the scene has no manager.
    /// </summary>
    public static TimedUpgrade? Get(string id)
    {
        if (instance is not { } manager)
            return null;
        foreach (var boost in manager.upgrades)
        {
            if (boost.id == id)
                return boost;
        }

        return null;
    }

    /// <summary>Starts a boost, or extends a running one.</summary>
    public TimedUpgrade? Add(string id, double seconds, bool permanent)
    {
        if (Get(id) is not { } boost)
            return null;
        // Must be read before StartOrExtend, which sets isActive. A running boost already has its
        // row or button, and a second row would duplicate it.
        var isNew = !boost.isActive;
        boost.StartOrExtend(seconds, permanent);
        if (isNew)
            AddUIItem(boost);
        boost.onValueChanged.Invoke();
        Save();
        return boost;
    }

    /// <summary>Ends the boosts whose time is up.</summary>
    public void ClearExpired()
    {
        // Handlers of onExpire must not add to or remove from upgrades, because changing a list
        // during foreach throws.
        foreach (var boost in upgrades)
        {
            if (!boost.isActive || boost.isPermament || boost.remainingTime > 0)
                continue;
            // Cleared before the event, so that handlers already see the boost as ended and could
            // start it anew.
            boost.isActive = false;
            boost.onExpire.Invoke();
            RemoveUIItem(boost);
        }

        Save();
    }

    /// <summary>
    /// Writes the inactive boosts too, so that Load also restores that a boost has ended.
    /// </summary>
    public void Save() => Preferences.SetText(Key, RecordJson.Write(new SaveFile { data = upgrades }));

    /// <summary>Restores the active boosts and their remaining time, without raising events.</summary>
    public void Load()
    {
        if (!StoredText.TryRead<SaveFile>(Preferences.GetText(Key), out var stored) || stored == null)
            return;
        foreach (var saved in stored.data)
        {
            // Skips null entries, times above a day and ids without a boost in the list. A time of
            // zero or less passes, and ClearExpired then ends that boost unless it is permanent.
            if (saved is not { remainingTime: <= MaxStoredSeconds } || upgrades.Find(boost => boost.id == saved.id) is not { } boost)
                continue;
            boost.isActive = saved.isActive;
            boost.isPermament = saved.isPermament;
            boost.endTime = saved.endTime;
            boost.remainingTime = saved.remainingTime;
        }
    }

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
        // Reads the buttons' current state, so they must be switched on or off before rows are
        // built.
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
        // A boost that is shown on its offer button has no row, so finding none is normal.
        if (list?.Shown.FirstOrDefault(row => row.upgrade.id == upgrade.id) is { } row)
            list.Remove(row);
    }

    public void RefreshUIOffers()
    {
        if (IsOffered(goldenToolButton) && Get("harvest_ALL") is { } harvest)
        {
            ShowOffer(harvest, goldenToolButton, goldenToolTimer, goldenToolButtonImages);
            // Adds one per call, so idle time is counted in refreshes. At the default of 70, the
            // 70th refresh in a row without the boost makes the pulse due.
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

    protected override void OnCreated()
    {
        SceneSingleton<TimedUpgradeManager>.Current = this;
        // Must precede Load, which matches saved entries by id and would drop those of harvest
        // boosts not yet in the list.
        AddHarvestBoosts();
        if (Get("speed") is { } speed)
        {
            // An extension does not raise onBegin, so the bonus is added once per run, and expiry
            // takes the same value off again.
            speed.onBegin.Add(static () => Player.instance?.activeSpeedBoosts.Add(SpeedBonus));
            speed.onExpire.Add(static () => Player.instance?.activeSpeedBoosts.Remove(SpeedBonus));
        }

        if (Get("income") is { } income)
        {
            income.onBegin.Add(static () => ShowIncomeEffect(true));
            income.onExpire.Add(static () => ShowIncomeEffect(false));
        }

        // Both buttons are set before RebuildUI, because AddUIItem leaves out the row of a boost
        // whose button is on.
        doubleIncomeButton.OrNull()?.SetActive(!RemoteParameters.useInWorldDoubleBar);
        goldenToolButton.OrNull()?.SetActive(RemoteParameters.useUniversalGoldenHarvest);
        Load();
        // Ends restored boosts without time left before rows are built and before OnStarted
        // collects the running ones.
        ClearExpired();
        RebuildUI();
    }

    /// <summary>Reapplies the boosts restored from the save, after all other components have started.</summary>
    protected override void OnStarted()
    {
        // The list is taken before the delay. A boost that Add starts in the meantime raises its
        // own onBegin and is not in the list, so its effect is not applied twice.
        var running = upgrades.FindAll(static boost => boost.isActive);
        this.After(0, () => running.ForEach(static boost => boost.onBegin.Invoke()));
    }

    protected override void OnFrame()
    {
        if (Clock.Time - lastTick <= 1)
            return;
        // Takes the current time instead of adding one second, so a stall of five seconds costs a
        // boost one second, not five.
        lastTick = Clock.Time;
        // Mini-games pause the countdown, while the rest of the step still runs. Inactive boosts
        // are decremented too, which has no effect on them, as StartOrExtend assigns a fresh time
        // at the start.
        if (!GameManager.isMinigameActive)
            upgrades.ForEach(static boost => boost.remainingTime--);
        ClearExpired();
        // Runs after ClearExpired, so a boost that has just ended gets onExpire but no further
        // onValueChanged.
        foreach (var boost in upgrades)
        {
            if (boost.isActive)
                boost.onValueChanged.Invoke();
        }

        RefreshUIOffers();
    }

    protected override void OnAppPause(bool paused) => SaveOrLoad(isLeaving: paused);

    protected override void OnAppFocus(bool focused) => SaveOrLoad(isLeaving: !focused);

    protected override void OnAppQuit() => Save();

    private void AddHarvestBoosts()
    {
        // Each resource's boost refers to the one for all resources, so that IsWorthAVideoFor can
        // subtract the time it already covers. It stays null if the scene defines no such boost.
        var harvestOfAll = Get("harvest_ALL");
        foreach (var type in Enum.GetValues<ResourceManager.Type>())
        {
            var resource = ResourceManager.GetData(type);
            upgrades.Add(
                new TimedUpgrade
                {
                    id = $"harvest_{type}",
                    affectDescription = $"x2 {resource?.name} Harvest",
                    maxSeconds = MaxHarvestBoostSeconds,
                    icon = resource?.icon,
                    Broader = harvestOfAll,
                }
            );
        }
    }

    private static void ShowIncomeEffect(bool on) => Player.instance?.doubleIncomePFX.OrNull()?.SetActive(on);

    /// <summary>
    /// Time away is not deducted: Load puts back the seconds left at the last Save and does not
    /// compare endTime with the clock.
    /// </summary>
    private void SaveOrLoad(bool isLeaving)
    {
        if (isLeaving)
            Save();
        else
            Load();
    }

    /// <summary>Whether the HUD has this offer button. The remote values decide it at the start; they may change later.</summary>
    private static bool IsOffered(SceneObject? button) => button.OrNull() is { ActiveSelf: true };

    private void ShowOffer(TimedUpgrade boost, SceneObject? offer, Label? timer, List<Image> images)
    {
        // With a cap of 600 and 550 seconds left, a video would add only 50, less than the
        // required minute, so the button is disabled; at 540 it is still enabled.
        if (offer?.Get<Button>() is { } button)
            button.Interactable = boost.IsWorthAVideo;
        timer?.Object.SetActive(boost.isActive);
        if (timer != null)
            timer.Text = boost.isActive ? boost.GetTimeLeftString() : "";
        foreach (var image in images)
            image.Tint = boost.isActive ? bonusActiveButtonColor : bonusInactiveButtonColor;
    }

    private static void UpdatePulse(Animator? outline, ref float idleSeconds, bool isDue)
    {
        // A counter of 0 means that the boost is running, because an idle refresh adds 1 before
        // this call. After a pulse resets it, the next idle refresh arrives with 1, so Idle does
        // not cut the pulse off.
        if (idleSeconds == 0)
            outline?.Play("Idle");
        if (!isDue)
            return;
        outline?.Play("Pulse", at: 0);
        idleSeconds = 0;
    }

    public sealed class SaveFile
    {
        public List<TimedUpgrade> data = [];
    }
}
