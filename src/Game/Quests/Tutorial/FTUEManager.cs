/// <summary>Leads a newcomer through the steps that the scene lists.</summary>
public sealed partial class FTUEManager : Component
{
    private static readonly PerHost<bool> runs = new();

    /// <summary>An arrow in the world.</summary>
    public SceneObject? pointerObjectWorld;

    public UiElement? pointerObjectUI;
    public SceneObject? InstructionObject;
    public Label? instructionText;
    public Vector3 UIPointerOffset;

    /// <summary>Whether the current step has started and waits for its completion.</summary>
    public bool isTrackingevent;

    public List<FTUEEvent> onBoardingEvents = [];
    public readonly EventList onOnboardingStarted = new();
    public readonly EventList onAllOnboardingCompleted = new();

    public static FTUEManager? instance => SceneSingle<FTUEManager>.Current;

    /// <summary>Whether a newcomer is being led; events of the world wait.</summary>
    public static bool isOnboarding
    {
        get => runs.Value;
        private set => runs.Value = value;
    }

    /// <summary>The current step, stored.</summary>
    public static int currentOnboardingSection
    {
        get => Preferences.GetInt("onBoardingStage");
        set => Preferences.SetInt("onBoardingStage", value);
    }

    public static void MoveToNextOnBoarding() => isOnboarding = false; // TODO

    public static void OverridePointerLocation(Transform target) { } // TODO

    protected override void OnCreated() => SceneSingle<FTUEManager>.Current = this;
}
