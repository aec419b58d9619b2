/// <summary>A hut with its own inventory that also produces while the game is closed.</summary>
public abstract class StockHut : Hut
{
    private const float IconHeight = 2;

    /// <summary>Seconds between saves of the offline timestamp during play; shorter than the minimum credited absence.</summary>
    private const double TimestampSaveInterval = 15;

    /// <summary>The list of the stock that is shown at the hut.</summary>
    public UIInventoryDisplay? inventoryDisplay;

    public SimpleOfflineEarnings offlineEarnings = null!;
    public Inventory inventory = null!;

    private bool completedFirstLaunch;
    private bool isAway;
    private double lastTimestampSave;

    /// <summary>The prefix of the storage keys for this kind of hut.</summary>
    protected abstract string StorageKeyPrefix { get; }

    /// <summary>Adds the goods produced while the player was away.</summary>
    public abstract void OnOfflineEarnings(double hours);

    /// <summary>Plays the sound and the flying icon for goods given to the player.</summary>
    protected void PlayHandOutEffect(ResourceManager.Type resource, int amount, Player player)
    {
        if (!player.IsAlive())
            return;
        SoundManager.PlaySound(SoundManager.SoundEventType.HARVEST);
        FXManager.MakeResource(resource, amount, Transform.Position, player.Transform.Position, IconHeight);
    }

    /// <summary>Initializes the hut's recipes or collections.</summary>
    protected abstract void InitializeGoods();

    protected override void OnCreated()
    {
        base.OnCreated();
        var id = StorageKeyPrefix + segment?.id;
        offlineEarnings = new SimpleOfflineEarnings(id) { onOfflineEarnings = OnOfflineEarnings };
        inventory = new Inventory(id);
    }

    protected override void OnStarted()
    {
        inventoryDisplay?.SetInventory(inventory);
        InitializeGoods();
        base.OnStarted();
        this.After(1, () => completedFirstLaunch = true);
        offlineEarnings.CheckOfflineTime();
    }

    /// <summary>Saves the timestamp periodically. Otherwise, after the app is killed, play time would be credited as time away.</summary>
    protected override void OnLateFrame()
    {
        if (isAway || !completedFirstLaunch || Clock.Realtime - lastTimestampSave < TimestampSaveInterval)
            return;
        lastTimestampSave = Clock.Realtime;
        offlineEarnings.SaveOfflineTime();
    }

    protected override void OnAppPause(bool paused) => SaveOrCheckOfflineTime(isLeaving: paused);

    protected override void OnAppQuit() => SaveOrCheckOfflineTime(isLeaving: true);

    protected override void OnAppFocus(bool focused)
    {
        // Ignore the focus event that is raised at launch.
        if (completedFirstLaunch)
            SaveOrCheckOfflineTime(isLeaving: !focused);
    }

    private void SaveOrCheckOfflineTime(bool isLeaving)
    {
        isAway = isLeaving;
        if (isLeaving)
            offlineEarnings.SaveOfflineTime();
        else
            offlineEarnings.CheckOfflineTime();
    }
}
