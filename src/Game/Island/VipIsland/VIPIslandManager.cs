using System.Collections;

/// <summary>Offers trips to the bonus island, where another character gathers coins against the clock.</summary>
public sealed class VIPIslandManager : Component
{
    /// <summary>After closing a screen, the player first walks on or opens the next one, without being offered a trip.</summary>
    private const float QuietSeconds = 5;

    /// <summary>Seconds of real time for which the travel screen is shown.</summary>
    private const float TravelTime = 3;

    private const float ReadyTime = 4;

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

    public void SetCanShow(bool active) => canShow = active;

    /// <summary>Shows the trip offer, unless a screen is open or a mini-game, the tutorial or a trip is running.</summary>
    public void OfferVIPLevel()
    {
        if (GameManager.isUIActive || Host.Current.Get<OpenScreens>().Top != null)
            return;
        // The offer loop keeps running until the countdown starts, a few seconds after departure.
        if (!GameManager.isMinigameActive && !FTUEManager.isOnboarding && !vipLevel.ActiveSelf)
            UIVIPOffer.instance?.Show();
    }

    /// <summary>Starts a trip to the island.</summary>
    public void SetUpLevel()
    {
        ShowTravelScreen("Travelling to island...");
        vipCharacter.Enabled = false;
        vipLevel.SetActive(true);
        SetPlayerEnabled(false);
        vipCharacter.inventory!.Clear();
        vipCharacter.Transform.Position = vipCharacterStartPos;
        AllowEvents(false);
        BorrowedCamera.Follow(this, vipCharacter.Transform);
        UIHudScreen.instance?.inventoryDisplay?.SetInventory(vipCharacter.inventory);
        this.After(TravelTime, Arrive);
    }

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

    /// <summary>Ends the trip and returns to the raft.</summary>
    public void EndVIPLevel()
    {
        ShowTravelScreen("Travelling to raft...");
        this.After(TravelTime, () => transitionScreen.SetActive(false));
        timer = 0;
        isPlaying = false;
        setReward = false;
        SetPlayerEnabled(true);
        AllowEvents(true);
        if (UIHudScreen.instance is { } hud)
        {
            hud.ShowTimer(false);
            hud.inventoryDisplay?.SetInventory(player.inventory!);
        }

        BorrowedCamera.GiveBack(this, snap: true);
        vipLevel.SetActive(false);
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
            // The player may leave the offer open for minutes; the next interval begins with the answer.
            yield return Wait.Until(static () => UIVIPOffer.instance is not { isVisible: true });
        }
    }

    private void ShowTravelScreen(string text)
    {
        transitionScreen.SetActive(true);
        transitionText.Text = text;
    }

    /// <summary>Enables or disables the player and its controller, so that it triggers no actions or payments during a trip.</summary>
    private void SetPlayerEnabled(bool enabled)
    {
        player.controller.Enabled = enabled;
        player.Enabled = enabled;
    }

    private static void AllowEvents(bool on)
    {
        if (SharkAttackManager.instance is { } sharks)
        {
            sharks.canSpawn = on;
            // End a running attack, since the player can't defend the tile.
            if (!on)
                sharks.shark.OrNull()?.Get<Shark>()?.OnDeath();
        }

        if (WorldManager.instance is { } world)
            world.canDoTidalWave = on;
        if (LootAnimalManager.instance is { } animals)
        {
            animals.canSpawnLoop = on;
            if (!on)
                animals.lootAnimal.OrNull()?.Get<LootAnimal>()?.Leave();
        }

        TimedUpgradeManager.instance?.ShowOffers(on);
    }

    private void Arrive()
    {
        transitionScreen.SetActive(false);
        foreach (var word in new[] { "READY!", "SET!", "GO!" })
            UITextPopUp.QueueText(word);
        this.After(
            ReadyTime,
            () =>
            {
                StartCountdown();
                vipCharacter.Enabled = true;
            }
        );
    }
}
