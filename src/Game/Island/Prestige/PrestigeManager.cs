/// <summary>The voluntary new start on another raft, with better values.</summary>
public sealed class PrestigeManager : Component
{
    private const string Key = "Prestige";

    /// <summary>Seconds of real time until the new world is told of itself.</summary>
    private const float SettleTime = 0.3f;

    private static readonly PerHost<EventList> prestiged = new(static () =>
    {
        var raised = new EventList();
        raised.AddPersistent(GameProgress.Report);
        return raised;
    });

    public int maxPrestige;

    /// <summary>This list and those below have an entry for each number of prestiges.</summary>
    public List<string> prestigeDisplayNames = [];

    public List<SceneObject> raftForPrestige = [];

    /// <summary>Factors on what goods bring. Past the end of a list its last entry holds.</summary>
    public List<float> prestigeResourceValueModifiers = [];

    /// <summary>Factors on what tiles cost.</summary>
    public List<float> prestigeRaftUnlockCostModifiers = [];

    public static PrestigeManager? instance => SceneSingle<PrestigeManager>.Current;

    /// <summary>Raised during a prestige, before the tiles are reset.</summary>
    public static EventList onPrestige => prestiged.Value;

    public static int prestigeAmount => Preferences.GetInt(Key);

    public static float prestigeResourceValueModifier => instance is { } manager ? EntryOf(manager.prestigeResourceValueModifiers) : 1;

    public static float prestigeRaftUnlockCostModifier => instance is { } manager ? EntryOf(manager.prestigeRaftUnlockCostModifiers) : 1;

    /// <summary>Gives up money, goods, tiles and prices for the next raft.</summary>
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
        Currencies.money.Set(0);
        Player.instance?.inventory?.Clear();
        onPrestige.Invoke();
        foreach (var tile in BaseWorldSegment.objects.ToArray())
            tile.ResetSegment();
        Helper.helpers.Clear();
        manager.After(SettleTime, BaseWorldSegment.onWorldChanged.Invoke);
        if (Player.instance is { } player)
            player.Teleport(player.playerSpawnPos);
    }

    /// <summary>Shows the raft of the present prestige.</summary>
    public void SetRaft() => ShowOnly(raftForPrestige);

    /// <summary>Shows one object of a list, that of the present prestige.</summary>
    internal static void ShowOnly(List<SceneObject> choices)
    {
        // First the old one goes, then the new one comes: both may hold the same place.
        choices.ForEach(static choice => choice.SetActive(false));
        if (choices.Count > 0)
            EntryOf(choices).SetActive(true);
    }

    protected override void OnCreated()
    {
        SceneSingle<PrestigeManager>.Current = this;
        SetRaft();
    }

    private static T EntryOf<T>(List<T> entries) => entries[Math.Min(prestigeAmount, entries.Count - 1)];
}
