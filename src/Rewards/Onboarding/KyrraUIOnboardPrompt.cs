namespace KyrraSDK;

/// <summary>Shows a hint once, the first time that the balance rises while the game runs.</summary>
public sealed class KyrraUIOnboardPrompt : Component
{
    public string id = "";
    public SceneObject target = null!;

    /// <summary>In seconds.</summary>
    public int shownTime = 5;

    public TYPE onboardingType;

    /// <summary>-1 until the first record has arrived.</summary>
    private double userBalance = -1;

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
        if (onboardingType == TYPE.FIRST_EARN) UserDataManager.ListenForData<User>(OnUserRefreshed);
    }

    public void OnUserRefreshed(User user)
    {
        if (userBalance != -1 && userBalance < user.balance && !hasShown)
        {
            target.SetActive(true);
            hasShown = true;
            this.After(shownTime, Hide);
        }

        userBalance = user.balance;
    }

    public void Hide()
    {
        if (this.IsAlive()) target.SetActive(false);
    }

    protected override void OnCreated()
    {
        target.SetActive(false);
        if (!hasShown) SetupListener();
    }
}
