/// <summary>Handles a prestige: a voluntary restart on a new raft with better multipliers.</summary>
public sealed class PrestigeManager : Component
{
    private const string Key = "Prestige";

    /// <summary>Seconds of real time after a prestige until <see cref="BaseWorldSegment.onWorldChanged"/> is raised.</summary>
    private const float WorldChangedDelay = 0.3f;

    private static readonly PerHost<EventList> prestigeEvent = new(static () =>
    {
        var eventList = new EventList();
        eventList.AddPersistent(GameProgress.Report);
        return eventList;
    });

    public int maxPrestige;

    /// <summary>The raft names. This list and the following ones are indexed by prestige level.</summary>
    public List<string> prestigeDisplayNames = [];

    public List<SceneObject> raftForPrestige = [];

    /// <summary>Multipliers on resource values. Levels past the end of the list use its last entry.</summary>
    public List<float> prestigeResourceValueModifiers = [];

    /// <summary>Multipliers on tile prices.</summary>
    public List<float> prestigeRaftUnlockCostModifiers = [];

    public static PrestigeManager? instance => SceneSingleton<PrestigeManager>.Current;

    /// <summary>Raised during a prestige, before the tiles are reset.</summary>
    public static EventList onPrestige => prestigeEvent.Value;

    public static int prestigeAmount => Math.Max(0, Preferences.GetInt(Key));

    public static float prestigeResourceValueModifier =>
        instance is { } manager ? GetCurrentEntry(manager.prestigeResourceValueModifiers) : 1;

    public static float prestigeRaftUnlockCostModifier =>
        instance is { } manager ? GetCurrentEntry(manager.prestigeRaftUnlockCostModifiers) : 1;

    /// <summary>Advances to the next raft, resetting money, goods, tiles and price upgrades.</summary>
    public static void addPrestige()
    {
        if (instance is not { } manager)
            return;
        if (prestigeAmount >= manager.maxPrestige)
        {
            EngineLog.Info("Reached max prestige!");
            return;
        }

        Preferences.SetInt(Key, prestigeAmount + 1);
        manager.SetRaft();
        // Goods that are still flying to a hut are paid for on the old raft, not on the new one.
        Player.instance?.inventoryDisplay.OrNull()?.FinishAnimations();
        Currencies.money.Set(0);
        Player.instance?.inventory?.Clear();
        onPrestige.Invoke();
        foreach (var tile in BaseWorldSegment.objects.ToArray())
            tile.ResetSegment();
        Helper.helpers.Clear();
        manager.After(WorldChangedDelay, BaseWorldSegment.onWorldChanged.Invoke);
        if (Player.instance is not { } player)
            return;
        player.Teleport(player.playerSpawnPos);
        // The position stored so far may be in the sea around the new raft.
        player.Save();
    }

    /// <summary>Activates the raft of the current prestige level.</summary>
    public void SetRaft() => ShowOnly(raftForPrestige);

    /// <summary>Activates only the list entry for the current prestige level.</summary>
    internal static void ShowOnly(List<SceneObject> choices)
    {
        // Deactivate the old object before activating the new one, since they may overlap.
        choices.ForEach(static choice => choice.SetActive(false));
        if (choices.Count > 0)
            GetCurrentEntry(choices).SetActive(true);
    }

    protected override void OnCreated()
    {
        SceneSingleton<PrestigeManager>.Current = this;
        SetRaft();
    }

    private static T GetCurrentEntry<T>(List<T> entries) => entries[Math.Min(prestigeAmount, entries.Count - 1)];
}
