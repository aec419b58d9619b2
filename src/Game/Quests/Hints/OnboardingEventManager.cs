/// <summary>Shows one-time hints in the player's thought bubble.</summary>
public sealed partial class OnboardingEventManager : Component
{
    public List<OnboardingEvent> events = [];

    public static OnboardingEventManager? instance => SceneSingleton<OnboardingEventManager>.Find();

    /// <summary>Shows a hint unless it was shown before. While the raft is not visible, does nothing and leaves the hint unused.</summary>
    /// <param name="id">The hint's id; an unknown id shows nothing.</param>
    /// <param name="name">The value for the name placeholders.</param>
    /// <param name="number">The value for the number placeholder.</param>
    public static void BeginEvent(string id, string name, float number)
    {
        if (HasShownEvent(id) || !HintVisibility.IsRaftVisible)
            return;
        if (instance is not { } manager || manager.events.Find(entry => entry.id == id) is not { } hint)
            return;
        hint.Begin(manager, new OnboardingEvent.Context { name = name, number = number });
        SetEventShown(id);
    }

    public static bool HasShownEvent(string id) => Preferences.GetInt("onboarding-" + id) == 1;

    public static void SetEventShown(string id) => Preferences.SetInt("onboarding-" + id, 1);

    protected override void OnEnabled() => PrestigeManager.onPrestige.Add(StopAllRoutines);

    protected override void OnDisabled() => PrestigeManager.onPrestige.Remove(StopAllRoutines);
}
