namespace KyrraSDK;

/// <summary>Shows a hint once, the first time that the balance rises while the game runs.</summary>
public sealed class KyrraUIOnboardPrompt : Component
{
    public string id = "";
    public SceneObject target = null!;

    /// <summary>How long the hint is shown, in seconds.</summary>
    public int shownTime = 5;

    public TYPE onboardingType;

    /// <summary>Returns whether the hint would be visible now. While false, the hint is hidden and its timer is paused.</summary>
    public Func<bool> canBeSeen = static () => true;

    /// <summary>The last known balance; -1 until the first user record has arrived.</summary>
    private double userBalance = -1;

    private float secondsLeft;

    public enum TYPE
    {
        FIRST_EARN = 0,
    }

    public bool hasShown
    {
        get => Preferences.GetInt("KyrraSDK.onboardingShown." + id) == 1;
        set => Preferences.SetInt("KyrraSDK.onboardingShown." + id, value ? 1 : 0);
    }

    public void SetupListener()
    {
        if (onboardingType == TYPE.FIRST_EARN)
            UserDataManager.ListenForData<User>(OnUserRefreshed);
    }

    public void OnUserRefreshed(User user)
    {
        if (userBalance != -1 && userBalance < user.balance && !hasShown)
            secondsLeft = shownTime;
        userBalance = user.balance;
    }

    public void Hide()
    {
        secondsLeft = 0;
        if (this.IsAlive())
            target.SetActive(false);
    }

    protected override void OnCreated()
    {
        target.SetActive(false);
        if (!hasShown)
            SetupListener();
    }

    protected override void OnLateFrame()
    {
        if (secondsLeft <= 0)
            return;
        target.SetActive(canBeSeen());
        if (!target.ActiveSelf)
            return;
        if (!hasShown)
            hasShown = true;
        secondsLeft -= Clock.UnscaledDelta;
        if (secondsLeft <= 0)
            Hide();
    }
}
