using System.Collections;
using KyrraSDK.PiggyBank;

namespace KyrraSDK.UI;

/// <summary>The screen on which the player taps the pig until it bursts, and then pages through the prizes.</summary>
public sealed class KyrraUIPiggyBank : BaseUIScreen
{
    public const float PageWidth = 1193.3f;

    /// <summary>Seconds without a tap after which the taps on the pig are over.</summary>
    private const double TapPause = 0.5;

    public Label title = null!;
    public PiggyBankBreaker breaker = null!;
    public Button startButton = null!;
    public Button nextRewardButton = null!;
    public Label nextRewardText = null!;

    /// <summary>Builds one <see cref="UIPiggyReward"/>.</summary>
    public Template templateRewardBox = null!;

    /// <summary>The scale of <see cref="rewardLayout"/> while the prizes appear.</summary>
    public Func<float, float> animCurve = static t => t;

    public Func<float, float> nextRewardAnimCurve = static t => t;
    public float animTime;
    public float nextRewardAnimTime;
    public Transform rewardLayout = null!;

    /// <summary>The row of pages, which slides.</summary>
    public UiElement rewardContent = null!;

    /// <summary>Called when the claim has succeeded.</summary>
    public Action? onClaimed;

    /// <summary>Called when the screen closes before the claim has succeeded.</summary>
    public Action? onCancelled;

    private readonly List<UIPiggyReward> rewardItems = [];

    /// <summary>The number of pages left, including the visible one.</summary>
    private int rewardIndex;

    private double lastTap;

    /// <summary>Whether the piggy bank was broken and its new record, with the cooldown, has not arrived yet.</summary>
    private bool needsReminder;

    public static KyrraUIPiggyBank? instance => SceneSingleton<KyrraUIPiggyBank>.Current;

    public override void Show(bool instant)
    {
        StopAllRoutines();
        rewardItems.DestroyAll();
        rewardContent.Position = Vector2.Zero;
        title.Text = "<size=74>TAP THE SCREEN<size=150><color=#FFDC31>\nAS FAST\n<size=100><color=#FFFFFF>AS YOU CAN";
        nextRewardButton.Object.SetActive(false);
        startButton.Object.SetActive(true);
        startButton.SetListener(OnClickStart);
        base.Show(instant);
        Unsubscribe();
        breaker.ResetPig();
    }

    public override void Hide(bool instant)
    {
        base.Hide(instant);
        if (rewardItems.Count == 0)
            Guard.Raise(onCancelled);
    }

    public void OnClickStart()
    {
        startButton.Object.SetActive(false);
        title.Text = "TAP TAP TAP!";
        breaker.canBreak = true;
        breaker.onReady += OnPiggyBankReady;
        breaker.onExploded += OnExploded;
    }

    public async void OnPiggyBankReady()
    {
        breaker.onReady -= OnPiggyBankReady;
        OnClaimResponse(await UserDataManager.PostAsync(new ClaimPiggyBank(), null, updateDefaults: true));
    }

    public void SetupRewards(PiggyBankReward reward)
    {
        rewardLayout.LocalScale = Vector3.Zero;
        rewardItems.AddCards(templateRewardBox, rewardContent.Transform, [reward.sparks], static (box, amount) => box.SetupQRIX(amount));
        rewardItems.AddCards(templateRewardBox, rewardContent.Transform, reward.items, static (box, prize) => box.Refresh(prize));
        rewardIndex = rewardItems.Count;
        nextRewardText.Text = reward.items.Count > 0 ? "Next Reward" : "Finish!";
        nextRewardButton.SetListener(OnClickNextReward);
    }

    public void OnExploded()
    {
        StartRoutine(ShowReward());
        breaker.onExploded -= OnExploded;
    }

    public void OnClickNextReward()
    {
        if (rewardIndex == 1)
        {
            Hide(false);
            return;
        }

        if (--rewardIndex == 1)
            nextRewardText.Text = "Finish!";
        StartRoutine(ShowNextReward());
    }

    public IEnumerator ShowReward()
    {
        yield return Wait.Seconds(1);
        KyrraSettings.Haptics.PlaySuccessHaptic();
        nextRewardButton.Object.SetActive(true);
        nextRewardButton.Interactable = false;
        title.Text = "Your Rewards!";
        yield return Tween.Run(animTime, t => rewardLayout.LocalScale = new Vector3(t < 1 ? animCurve(t) : 1));
        // The button lies where the player tapped the pig; further taps would skip the prizes unseen.
        yield return Wait.Until(() => Clock.Realtime - lastTap >= TapPause);
        nextRewardButton.Interactable = true;
    }

    public IEnumerator ShowNextReward() =>
        Tween.SlidePage(rewardContent, PageWidth, nextRewardAnimTime, nextRewardAnimCurve, nextRewardButton);

    public void TestShowReward() => StartRoutine(ShowReward());

    protected override void OnCreated()
    {
        SceneSingleton<KyrraUIPiggyBank>.Current = this;
        base.OnCreated();
        UserDataManager.ListenForData<PiggyBankGet>(QueueReminder);
    }

    protected override void OnFrame()
    {
        if (Pointer.WentDown)
            lastTap = Clock.Realtime;
    }

    protected override void OnDestroyed()
    {
        Unsubscribe();
        base.OnDestroyed();
    }

    private static void TrackClaim(PiggyBankReward reward)
    {
        var parameters = new Dictionary<string, object> { ["qrixs_reward"] = reward.sparks };
        foreach (var (index, prize) in reward.items.Index())
            parameters[$"got_reward_{index + 1}"] = prize.type;
        KyrraSettings.Analytics.TrackEvent("Claimed_piggy_bank", parameters, isDiscord: false);
    }

    private void QueueReminder(PiggyBankGet pig)
    {
        if (!needsReminder || pig.canClaimAfter <= 0)
            return;
        needsReminder = false;
        var delay = TimeSpan.FromMinutes((long)Countdown.FromHours(pig.canClaimAfter).TotalMinutes);
        KyrraSettings
            .Required.notificationsManager.GetInstance()
            .QueueNotification(delay, "Piggy bank reset", "Start playing for big rewards now!", "Kyrra_piggy");
    }

    private void OnClaimResponse(WebResponse result)
    {
        // The player may have closed the screen while the claim was in flight.
        var isVisible = this.IsAlive() && panel.IsActive;
        if (result.success || result.WasUnanswered)
        {
            // The automatic refresh after a POST is not repeated if it fails.
            UserDataManager.RefreshWhenAllowed<User>();
            UserDataManager.RefreshWhenAllowed<PiggyBankGet>();
        }

        if (!result.success)
        {
            if (!isVisible)
                return;
            Hide(true);
            KyrraUIMessage.ShowFailure(result);
            return;
        }

        var reward = RecordDecoder.Decode<PiggyBankReward>(result.response);

        if (isVisible)
            Burst(reward);
        Guard.Raise(onClaimed);
        TrackClaim(reward);
        needsReminder = true;
    }

    private void Burst(PiggyBankReward reward)
    {
        // If the screen was closed and reopened during the claim, it shows the start button again.
        startButton.Object.SetActive(false);
        Unsubscribe();
        breaker.onExploded += OnExploded;

        breaker.DoExplosion();
        SetupRewards(reward);
        title.Text = "";
    }

    private void Unsubscribe()
    {
        breaker.onReady -= OnPiggyBankReady;
        breaker.onExploded -= OnExploded;
    }
}
