namespace KyrraSDK.UI;

/// <summary>The screen that opens when a chest is collected. It claims the prizes and then opens the screen that shows them.</summary>
public sealed class KyrraUITreasureFound : BaseUIScreen
{
    private const int MaxRetries = 4;
    private const int RetrySeconds = 3;

    public Button getRewardsButton = null!;

    /// <summary>Called when all attempts to claim the current chest have failed.</summary>
    public Action? onGivenUp;

    private Claim claim = new();
    private int retries;

    public static KyrraUITreasureFound? instance => SceneSingleton<KyrraUITreasureFound>.Current;

    public override void Show(bool instant)
    {
        getRewardsButton.Interactable = true;
        claim = new Claim();
        GetRewards(claim);
        ShowAnim();
        base.Show(instant);
    }

    public override void Hide(bool instant)
    {
        base.Hide(instant);
        if (claim.HasPrizes)
            UserDataManager.RefreshWhenAllowed<User>();
    }

    public override void ShowAnim()
    {
        panel.SetActive(true);
        anim?.Play("Show");
        base.ShowAnim();
    }

    /// <summary>Shows the prizes, or retries later if the claim has no response yet.</summary>
    public void OnClickGetRewards()
    {
        if (!this.IsAlive())
            return;
        getRewardsButton.Interactable = false;
        var clicked = claim;
        if (!clicked.isReady && !clicked.hasGivenUp)
        {
            this.After(
                RetrySeconds,
                () =>
                {
                    if (clicked == claim && panel.IsActive)
                        OnClickGetRewards();
                }
            );
            return;
        }

        // The balance counts up when the screen with the prizes closes.
        base.Hide(true);
        if (clicked.hasGivenUp)
            KyrraUIMessage.ShowFailure();
        else if (clicked.noRewards)
            KyrraUINoTreasure.instance?.Show(true);
        else
            KyrraUITreasureRewards.instance?.Show(clicked.lastRewards!);
    }

    protected override void OnCreated()
    {
        SceneSingleton<KyrraUITreasureFound>.Current = this;
        getRewardsButton.Clicked.Add(OnClickGetRewards);
        base.OnCreated();
    }

    private async void GetRewards(Claim requested)
    {
        if (requested != claim || TreasureSettings.instance is not { } settings)
            return;
        var rewards = await settings.ClaimTreasureChest();
        requested.lastRewards = rewards;
        // While the chest is still closed, the balance behind it must not give away what is inside.
        if (requested.HasPrizes && (requested != claim || !panel.ActiveSelf))
            UserDataManager.RefreshWhenAllowed<User>();
        if (requested != claim)
            return;
        if (retries >= MaxRetries)
        {
            retries = 0;
            claim.hasGivenUp = !claim.isReady;
            if (claim.hasGivenUp)
                Guard.Raise(onGivenUp);
        }
        else if (!claim.isReady)
        {
            retries++;
            this.After(RetrySeconds, () => GetRewards(requested));
        }
    }

    /// <summary>
    /// The claim of one chest's prizes. Every <see cref="Show"/> begins a new one, so that timers and responses of an earlier one can be
    /// ignored.
    /// </summary>
    private sealed class Claim
    {
        public TreasureRewardsList? lastRewards;
        public bool hasGivenUp;

        public bool isReady => lastRewards != null;

        public bool HasPrizes => lastRewards is { prizes.Count: > 0 };

        public bool noRewards => lastRewards?.msg == TreasureSettings.NoPrizes;
    }
}
