/// <summary>Runs the first-time user experience (the tutorial): the steps that the scene lists, in order.</summary>
public sealed partial class FTUEManager : Component
{
    private const string SessionsKey = "_game_sessionCount";
    private const string OnboardingPendingKey = "Do_onBoarding";
    private const string StageKey = "onBoardingStage";

    private static readonly PerHost<bool> running = new();
    private static readonly PerHost<int> lastMoney = new();

    /// <summary>The arrow that points at a target in the world.</summary>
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

    public static FTUEManager? instance => SceneSingleton<FTUEManager>.Current;

    /// <summary>Whether the tutorial is running; random world events are suspended meanwhile.</summary>
    public static bool isOnboarding
    {
        get => running.Value;
        private set => running.Value = value;
    }

    /// <summary>The amount of money at the last check of a money condition.</summary>
    public static int lastMoneyAmount
    {
        get => lastMoney.Value;
        set => lastMoney.Value = value;
    }

    /// <summary>The saved index of the current step.</summary>
    public static int currentOnboardingSection
    {
        get => Preferences.GetInt(StageKey);
        set => Preferences.SetInt(StageKey, value);
    }

    /// <summary>The current step's target in the world; null if there is none or it is inactive.</summary>
    public Transform? Target =>
        isOnboarding && isTrackingevent && Current?.pointerlocation.OrNull() is { Object.IsActive: true } target ? target : null;

    private FTUEEvent? Current => StepAt(currentOnboardingSection);

    /// <summary>Completes the current step and begins the next, or ends the tutorial.</summary>
    public static void MoveToNextOnBoarding()
    {
        if (isOnboarding)
            instance?.AdvanceStep();
    }

    public static void OverridePointerLocation(Transform target)
    {
        if (instance?.Current is { } step)
            step.pointerlocation = target;
    }

    /// <summary>Points the hand at a button until the current step ends.</summary>
    public static void PointAt(Button button)
    {
        if (instance?.Current is { } step)
            step.pointerlocationUI = button;
    }

    protected override void OnCreated() => SceneSingleton<FTUEManager>.Current = this;

    protected override void OnStarted()
    {
        lastMoneyAmount = (int)Currencies.money.amount;
        InstructionObject.OrNull()?.SetActive(false);
        pointerObjectWorld.OrNull()?.SetActive(false);
        pointerObjectUI.OrNull()?.Object.SetActive(false);
        if (Preferences.GetInt(SessionsKey) <= 1)
        {
            Preferences.SetInt(OnboardingPendingKey, 1);
            Preferences.SetInt(SessionsKey, 2);
        }

        isOnboarding = Preferences.GetInt(OnboardingPendingKey) == 1;
        if (!isOnboarding)
            return;
        this.After(0, onOnboardingStarted.Invoke);
        // An update of the game may have fewer steps than the one that stored the stage.
        if (Current is { } step)
            step.SetUpEvent();
        else
            End();
    }

    protected override void OnFrame()
    {
        if (!isOnboarding)
            return;
        Current?.PollConditions(this);
        ShowPointers();
    }

    protected override void OnDestroyed() => GameClock.Resume(this);

    private FTUEEvent? StepAt(int index) => index >= 0 && index < onBoardingEvents.Count ? onBoardingEvents[index] : null;

    private void AdvanceStep()
    {
        isTrackingevent = false;
        Current?.CompleteEvent();
        if (StepAt(currentOnboardingSection + 1) is not { } next)
        {
            End();
            return;
        }

        EngineLog.Info("onboarding moving to next event");
        currentOnboardingSection++;
        next.SetUpEvent();
    }

    private void End()
    {
        isOnboarding = false;
        InstructionObject.OrNull()?.SetActive(false);
        pointerObjectWorld.OrNull()?.SetActive(false);
        onAllOnboardingCompleted.Invoke();
        Preferences.SetInt(OnboardingPendingKey, 0);
        EngineLog.Info("onboardingComplete");
    }

    private void ShowPointers()
    {
        if (isTrackingevent)
            PlaceUiPointer();
        if (pointerObjectWorld.OrNull() is not { } arrow)
            return;
        arrow.SetActive(Target != null);
        if (Target is { } target)
            arrow.Transform.LookAt(target.Position);
    }

    /// <summary>Positions the UI pointer. Called every frame, since its target may still be animating.</summary>
    private void PlaceUiPointer()
    {
        if (pointerObjectUI.OrNull() is not { } pointer || Current?.pointerlocationUI.OrNull() is not { } targetElement)
            return;
        pointer.Object.SetActive(targetElement.Object.IsActive);
        pointer.Transform.Position = targetElement.Transform.Position;
        pointer.Transform.LocalPosition += UIPointerOffset;
    }
}
