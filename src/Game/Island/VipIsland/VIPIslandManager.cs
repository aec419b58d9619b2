using System.Collections;

/// <summary>Offers trips to the bonus island, where another character gathers coins against the clock.</summary>
public sealed partial class VIPIslandManager : Component
{
    /// <summary>After closing a screen, the player first walks on or opens the next one, without being offered a trip.</summary>
    private const float QuietSeconds = 5;

    private static readonly PerHost<bool> playing = new();

    /// <summary>Whether trips are offered.</summary>
    public bool canShow;

    /// <summary>Seconds of game time on the island.</summary>
    public float timeToGather = 30;

    /// <summary>The island's root object, active only during a trip.</summary>
    public SceneObject vipLevel = null!;

    public SceneObject transitionScreen = null!;
    public Label transitionText = null!;
    public BonusIslandPlayer vipCharacter = null!;
    public Player player = null!;
    public Vector3 vipCharacterStartPos;

    /// <summary>The current interval between two offers, in seconds of game time.</summary>
    public float waitTime;

    /// <summary>Whether the reward of this trip has been shown.</summary>
    public bool setReward;

    /// <summary>Elapsed seconds of <see cref="timeToGather"/>.</summary>
    public float timer;

    /// <summary>Whether the countdown runs.</summary>
    public static bool isPlaying
    {
        get => playing.Value;
        private set => playing.Value = value;
    }

    /// <summary>Shows the trip offer, unless a screen is open or a mini-game, the tutorial or a trip is running.</summary>
    public void OfferVIPLevel()
    {
        if (GameManager.isUIActive || Host.Current.Get<OpenScreens>().Top != null)
            return;
        // The offer loop keeps running until the countdown starts, a few seconds after departure.
        if (!GameManager.isMinigameActive && !FTUEManager.isOnboarding && !vipLevel.ActiveSelf)
            UIVIPOffer.instance?.Show();
    }

    public void SetCanShow(bool active) => canShow = active;

    public void StartCountdown()
    {
        UIHudScreen.instance?.ShowTimer(true);
        isPlaying = true;
    }

    public void ShowReward()
    {
        var coins = vipCharacter.inventory!.GetResource(ResourceManager.Type.COIN);
        UIVipLevelEnd.rewardAmount = ResourceManager.highestResourceUnlockValue * coins / 10;
        UIVipLevelEnd.instance?.Show();
        setReward = true;
    }

    protected override void OnStarted()
    {
        canShow = true;
        isPlaying = false;
        StartRoutine(OfferTrips());
    }

    protected override void OnFrame()
    {
        if (!isPlaying)
            return;
        if (timer < timeToGather && !setReward)
            timer += Clock.Delta;
        if (timer < timeToGather)
            return;
        timer = timeToGather;
        vipCharacter.actions!.CancelAllActivities();
        if (!setReward && vipCharacter.actions.currentActionType == CharacterActions.Action.NONE)
            ShowReward();
    }

    private IEnumerator OfferTrips()
    {
        while (true)
        {
            waitTime = Chance.Next(180, 300);
            yield return Wait.Seconds(waitTime);
            // Returning from a trip is no moment to offer the next.
            if (vipLevel.ActiveSelf)
                continue;
            yield return OfferTiming.WaitForQuiet(QuietSeconds);
            if (canShow)
                OfferVIPLevel();
        }
    }
}
