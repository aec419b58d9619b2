using KyrraSDK.UI;

namespace KyrraSDK;

/// <summary>Starts the walk through the dashboard, once per installation, when a player with an account first has points.</summary>
public sealed class onBoardingManager : Component
{
    private const int StartDelay = 5;

    private static readonly PerHost<bool> running = new();

    /// <summary>The first step: entry 0 while the dashboard is closed, entry 1 while it is open.</summary>
    public List<OnboardingStep> mandatory = [];

    public User? currentUserData;

    public static bool isOnboarding { get => running.Value; set => running.Value = value; }

    /// <summary>The walk counts as done as soon as it has started.</summary>
    public bool completed
    {
        get => Preferences.GetInt("KyrraSDK.onboarding.doneMandatory") == 1;
        set => Preferences.SetInt("KyrraSDK.onboarding.doneMandatory", value ? 1 : 0);
    }

    public void OnUserRefreshed(User? user)
    {
        if (!this.IsAlive() || user is not { balance: > 0 }) return;
        currentUserData = user;
        this.After(StartDelay, StartOnboarding);
    }

    public void StartOnboarding()
    {
        if (completed || KyrraSettings.reviewMode || KyrraUIMessage.instance is { panel.IsActive: true } || !PlayerAPI.hasKyrraID) return;
        EngineLog.Info("starting onboarding");
        mandatory[KyrraUIDashboard.instance is { panel.IsActive: true } ? 1 : 0].SetActive();
        completed = true;
    }

    public void FinishOnbaording() => isOnboarding = false;

    /// <summary>Ends the walk at whatever step it is.</summary>
    public void Skip()
    {
        for (var step = mandatory.FirstOrDefault(); step != null; step = step.nextStep) step.Cancel();
        onBoardingCanvas.instance?.Hide(false);
        FinishOnbaording();
    }

    protected override void OnCreated() => UserDataManager.ListenForData<User>(OnUserRefreshed);

    protected override void OnDestroyed() => isOnboarding = false;
}
