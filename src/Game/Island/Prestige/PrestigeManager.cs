/// <summary>The voluntary new start on another raft, with better values.</summary>
public sealed class PrestigeManager : Component
{
    private static readonly PerHost<EventList> prestiged = new(static () => new EventList()); // TODO

    public int maxPrestige;
    public List<string> prestigeDisplayNames = [];
    public List<SceneObject> raftForPrestige = [];
    public List<float> prestigeResourceValueModifiers = [];
    public List<float> prestigeRaftUnlockCostModifiers = [];

    public static PrestigeManager? instance => SceneSingle<PrestigeManager>.Current;

    /// <summary>Raised during a prestige, before the tiles are reset.</summary>
    public static EventList onPrestige => prestiged.Value;

    public static int prestigeAmount => Preferences.GetInt("Prestige");

    public static float prestigeResourceValueModifier => 1; // TODO

    public static float prestigeRaftUnlockCostModifier => 1; // TODO

    public static void addPrestige() { } // TODO

    public void SetRaft() { } // TODO

    protected override void OnCreated() => SceneSingle<PrestigeManager>.Current = this; // TODO
}
