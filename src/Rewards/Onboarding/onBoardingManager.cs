using KyrraSDK.UI;

namespace KyrraSDK;

/// <summary>Starts the walk through the dashboard, once per installation, when a player with an account first has points.</summary>
public sealed class onBoardingManager : Component
{
    private const int StartDelay = 5;

    /// <summary>Seconds for which a waiting walk wants a clear view, so that it does not catch a press meant for a closing screen.</summary>
    private const float ClearViewTime = 1.5f;

    private static readonly PerHost<bool> running = new();

    /// <summary>The first step: entry 0 while the dashboard is closed, entry 1 while it is open.</summary>
    public List<OnboardingStep> mandatory = [];

    public User? currentUserData;

    private bool isWaiting;
    private float clearFor;

    public static bool isOnboarding
    {
        get => running.Value;
        set => running.Value = value;
    }

    /// <summary>The walk counts as done as soon as it has started.</summary>
    public bool completed
    {
        get => Preferences.GetInt("KyrraSDK.onboarding.doneMandatory") == 1;
        set => Preferences.SetInt("KyrraSDK.onboarding.doneMandatory", value ? 1 : 0);
    }

    private OnboardingStep FirstStep => mandatory[KyrraUIDashboard.instance is { panel.IsActive: true } ? 1 : 0];

    private bool IsViewClear => KyrraUIMessage.instance is not { panel.IsActive: true } && FirstStep.canBeSeen();

    public void OnUserRefreshed(User? user)
    {
        if (!this.IsAlive() || user is not { balance: > 0 })
            return;
        currentUserData = user;
        this.After(StartDelay, StartOnboarding);
    }

    /// <summary>Starts the walk, or lets it wait until its first step can be seen.</summary>
    public void StartOnboarding()
    {
        if (isWaiting || completed || KyrraSettings.reviewMode || !PlayerAPI.hasKyrraID)
            return;
        if (!IsViewClear)
        {
            isWaiting = true;
            clearFor = 0;
            return;
        }

        EngineLog.Info("starting onboarding");
        FirstStep.SetActive();
        completed = true;
    }

    public void FinishOnbaording() => isOnboarding = false;

    /// <summary>Ends the walk at whatever step it is.</summary>
    public void Skip()
    {
        for (var step = mandatory.FirstOrDefault(); step != null; step = step.nextStep)
            step.Cancel();
        onBoardingCanvas.instance?.Hide(false);
        FinishOnbaording();
    }

    protected override void OnCreated() => UserDataManager.ListenForData<User>(OnUserRefreshed);

    protected override void OnFrame()
    {
        if (!isWaiting)
            return;
        clearFor = IsViewClear ? clearFor + Clock.UnscaledDelta : 0;
        if (clearFor < ClearViewTime)
            return;
        isWaiting = false;
        StartOnboarding();
    }

    protected override void OnDestroyed() => isOnboarding = false;
}
