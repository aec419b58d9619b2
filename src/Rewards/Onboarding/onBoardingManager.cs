using KyrraSDK.UI;

namespace KyrraSDK;

/// <summary>Starts the onboarding tour of the dashboard, once per installation, when a player with an account first has points.</summary>
public sealed class onBoardingManager : Component
{
    private const int StartDelay = 5;

    /// <summary>
    /// Seconds that the view must stay unobstructed before a postponed tour starts, so that it does not take a click meant for a closing
    /// screen.
    /// </summary>
    private const float ClearViewTime = 1.5f;

    private static readonly PerHost<bool> running = new();

    /// <summary>The first step: entry 0 while the dashboard is closed, entry 1 while it is open.</summary>
    public List<OnboardingStep> mandatory = [];

    public User? currentUserData;

    private bool isWaiting;
    private float clearViewSeconds;

    public static bool isOnboarding
    {
        get => running.Value;
        set => running.Value = value;
    }

    /// <summary>Whether the tour is done. It is set as soon as the tour starts.</summary>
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

    /// <summary>Starts the tour, or postpones it until its first step would be visible.</summary>
    public void StartOnboarding()
    {
        if (isWaiting || completed || KyrraSettings.reviewMode || !PlayerAPI.hasKyrraID)
            return;
        if (!IsViewClear)
        {
            isWaiting = true;
            clearViewSeconds = 0;
            return;
        }

        EngineLog.Info("starting onboarding");
        FirstStep.SetActive();
        completed = true;
    }

    public void FinishOnbaording() => isOnboarding = false;

    /// <summary>Cancels the tour at its current step.</summary>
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
        clearViewSeconds = IsViewClear ? clearViewSeconds + Clock.UnscaledDelta : 0;
        if (clearViewSeconds < ClearViewTime)
            return;
        isWaiting = false;
        StartOnboarding();
    }

    protected override void OnDestroyed() => isOnboarding = false;
}
