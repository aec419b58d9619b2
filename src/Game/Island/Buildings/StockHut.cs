/// <summary>A hut with a stock of its own, which also works while the game is closed.</summary>
public abstract class StockHut : Hut
{
    private const float IconHeight = 2;

    /// <summary>Seconds between two stamps during play: less than the shortest absence that is credited.</summary>
    private const double StampInterval = 15;

    /// <summary>Lists the stock at the hut.</summary>
    public UIInventoryDisplay? inventoryDisplay;

    public SimpleOfflineEarnings offlineEarnings = null!;
    public Inventory inventory = null!;

    private bool completedFirstLaunch;
    private bool isAway;
    private double lastStamp;

    /// <summary>What the stored names of this kind of hut begin with.</summary>
    protected abstract string Prefix { get; }

    /// <summary>Credits what was made in the hours away.</summary>
    public abstract void OnOfflineEarnings(double hours);

    /// <summary>Lets the player see and hear that it gets something.</summary>
    protected void ShowGift(ResourceManager.Type resource, int amount, Player player)
    {
        if (!player.IsAlive())
            return;
        SoundManager.PlaySound(SoundManager.SoundEventType.HARVEST);
        FXManager.MakeResource(resource, amount, Transform.Position, player.Transform.Position, IconHeight);
    }

    /// <summary>Takes up everything that the hut handles.</summary>
    protected abstract void Open();

    protected override void OnCreated()
    {
        base.OnCreated();
        var id = Prefix + segment?.id;
        offlineEarnings = new SimpleOfflineEarnings(id) { onOfflineEarnings = OnOfflineEarnings };
        inventory = new Inventory(id);
    }

    protected override void OnStarted()
    {
        inventoryDisplay?.SetInventory(inventory);
        Open();
        base.OnStarted();
        this.After(1, () => completedFirstLaunch = true);
        offlineEarnings.CheckOfflineTime();
    }

    /// <summary>A killed app stamps nothing, so without this the time played would be credited as time away.</summary>
    protected override void OnLateFrame()
    {
        if (isAway || !completedFirstLaunch || Clock.Realtime - lastStamp < StampInterval)
            return;
        lastStamp = Clock.Realtime;
        offlineEarnings.SaveOfflineTime();
    }

    protected override void OnAppPause(bool paused) => NoteTime(isLeaving: paused);

    protected override void OnAppQuit() => NoteTime(isLeaving: true);

    protected override void OnAppFocus(bool focused)
    {
        // A starting app gains the focus too.
        if (completedFirstLaunch)
            NoteTime(isLeaving: !focused);
    }

    private void NoteTime(bool isLeaving)
    {
        isAway = isLeaving;
        if (isLeaving)
            offlineEarnings.SaveOfflineTime();
        else
            offlineEarnings.CheckOfflineTime();
    }
}
