using System.Collections;

namespace KyrraSDK.UI;

/// <summary>The card of one streak day: claimed, claimable, or waiting with a countdown.</summary>
public sealed class DailyRewardItem : Component
{
    private const int ClaimRateLimit = 60;

    public List<Label> dayText = [];
    public List<Label> amountText = [];
    public List<Image> icon = [];
    public SceneObject claimedOverlay = null!;
    public SceneObject availableOverlay = null!;
    public SceneObject loadingOverlay = null!;
    public Button claimButton = null!;
    public Label timeText = null!;
    public List<IconSetup> gemIcons = [];
    public KyrraUIDailyStreak.KyrraUIReward? localData;

    private Routine? countdown;

    public void Refresh(KyrraUIDailyStreak.KyrraUIReward item)
    {
        loadingOverlay.SetActive(false);
        localData = item;
        dayText.ForEach(label => label.Text = $"Day {item.day}");
        amountText.ForEach(label => label.Text = $"{item.reward}");
        icon.ForEach(image => image.Sprite = getIconForAmount(item.reward));
        claimedOverlay.SetActive(item.claimed);
        availableOverlay.SetActive(item.canClaim);
        timeText.Object.SetActive(item.localStreakData?.timeLeft > 0);
        claimButton.SetListener(OnClickClaim);
        StartCountdown();
    }

    /// <summary>Returns the icon with the highest threshold that the amount reaches; the last such icon on a tie.</summary>
    public Sprite? getIconForAmount(double amount) =>
        gemIcons
            .Where(setup => setup.rewardRequiredToShow <= amount)
            .OrderBy(static setup => setup.rewardRequiredToShow)
            .LastOrDefault()
            ?.icon;

    public async void OnClickClaim()
    {
        if (!KyrraUIMessage.RequireAccount())
            return;
        SetClaiming(true);
        var key = (await RequestHandler.DoGet("dailyStreak/request", ClaimRateLimit)).response["key"];
        var result = await RequestHandler.DoPost("dailyStreak", JsonBody.Of(JsonBody.GameId, ("signature", key)), ClaimRateLimit);
        if (result.success)
            KyrraSettings.Analytics.TrackEvent("Daily_streak_claimed", new() { ["day"] = $"{localData?.day}" }, false);
        if (result.success || result.WasUnanswered)
        {
            UserDataManager.RefreshWhenAllowed<DailyStreakData>();
            UserDataManager.RefreshWhenAllowed<DailyStreakHistoryGET>();
            UserDataManager.RefreshWhenAllowed<User>();
        }

        if (result.success)
            return;
        KyrraUIMessage.ShowFailure(result);
        if (this.IsAlive())
            SetClaiming(false);
    }

    // A card built while its page is hidden cannot start a routine, so the countdown also starts here.
    protected override void OnEnabled() => StartCountdown();

    private void SetClaiming(bool isClaiming)
    {
        loadingOverlay.SetActive(isClaiming);
        claimButton.Interactable = !isClaiming;
    }

    private void StartCountdown()
    {
        StopRoutine(countdown);
        if (Object.IsActive && localData?.localStreakData is { timeLeft: > 0 } day)
            countdown = StartRoutine(CountDown(day));
    }

    private IEnumerator CountDown(DailyStreakObject day)
    {
        while (Countdown.Remaining(ref day.lastUpdated, day.TimeLeftCorrected) > TimeSpan.Zero)
        {
            timeText.Text = day.GetTimeString();
            yield return Wait.Seconds(1);
        }

        UserDataManager.RefreshWhenAllowed<DailyStreakData>();
    }

    /// <summary>An icon and the minimum reward for which it is shown.</summary>
    public sealed record IconSetup(Sprite icon, double rewardRequiredToShow);
}
