/// <summary>Hints that the player thinks aloud, each once.</summary>
public sealed partial class OnboardingEventManager : Component
{
    public List<OnboardingEvent> events = [];

    public static OnboardingEventManager? instance => SceneSingle<OnboardingEventManager>.Find();

    public static void BeginEvent(string id, string name, float number) { } // TODO

    public static bool HasShownEvent(string id) => Preferences.GetInt("onboarding-" + id) == 1;

    public static void SetEventShown(string id) => Preferences.SetInt("onboarding-" + id, 1);
}
