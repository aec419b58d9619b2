namespace KyrraSDK.UI;

/// <summary>The screen that opens when a chest is collected. It claims the prizes and then opens the screen that shows them.</summary>
public sealed class KyrraUITreasureFound : BaseUIScreen
{
    private const int MaxRetries = 4;
    private const int RetrySeconds = 3;

    public Button getRewardsButton = null!;

    /// <summary>Called when all attempts to claim the current chest have failed.</summary>
    public Action? onGivenUp;

    private bool isReady;
    private bool noRewards;
    private bool hasGivenUp;
    private TreasureRewardsList? lastRewards;
    private int retries;

    /// <summary>Incremented by every <see cref="Show"/>, so that callbacks scheduled by an earlier one can be ignored.</summary>
    private int showId;

    public static KyrraUITreasureFound? instance => SceneSingleton<KyrraUITreasureFound>.Current;

    public override void Show(bool instant)
    {
        getRewardsButton.Interactable = true;
        GetRewards(++showId);
        ShowAnim();
        base.Show(instant);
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
        if (!isReady && !hasGivenUp)
        {
            var clickShowId = showId;
            this.After(
                RetrySeconds,
                () =>
                {
                    if (clickShowId == showId && panel.IsActive)
                        OnClickGetRewards();
                }
            );
            return;
        }

        Hide(true);
        if (hasGivenUp)
            KyrraUIMessage.ShowFailure();
        else if (noRewards)
            KyrraUINoTreasure.instance?.Show(true);
        else
            KyrraUITreasureRewards.instance?.Show(lastRewards!);
    }

    protected override void OnCreated()
    {
        SceneSingleton<KyrraUITreasureFound>.Current = this;
        getRewardsButton.Clicked.Add(OnClickGetRewards);
        base.OnCreated();
    }

    private async void GetRewards(int requestShowId)
    {
        if (requestShowId != showId || TreasureSettings.instance is not { } settings)
            return;
        isReady = false;
        noRewards = false;
        hasGivenUp = false;
        var rewards = await settings.ClaimTreasureChest();
        if (rewards is { prizes.Count: > 0 })
            UserDataManager.RefreshWhenAllowed<User>();
        if (requestShowId != showId)
            return;
        lastRewards = rewards;
        isReady = rewards != null;
        noRewards = rewards?.msg == TreasureSettings.NoPrizes;
        if (retries >= MaxRetries)
        {
            retries = 0;
            hasGivenUp = !isReady;
            if (hasGivenUp)
                Guard.Raise(onGivenUp);
        }
        else if (!isReady)
        {
            retries++;
            this.After(RetrySeconds, () => GetRewards(requestShowId));
        }
    }
}
