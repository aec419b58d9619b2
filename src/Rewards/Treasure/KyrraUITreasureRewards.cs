namespace KyrraSDK.UI;

/// <summary>Shows the prizes of a chest, one page each.</summary>
public sealed class KyrraUITreasureRewards : BaseUIScreen
{
    public const float PageWidth = 1109.1f;

    /// <summary>Builds one <see cref="UITreasureReward"/>.</summary>
    public Template rewardTemplate = null!;

    public Button nextRewardButton = null!;
    public Label nextRewardText = null!;

    /// <summary>
    /// The prizes' container. It is scaled to zero when the prizes are set up; an animation on the screen must scale it back up.
    /// </summary>
    public Transform rewardLayout = null!;

    /// <summary>The row of pages, which slides.</summary>
    public UiElement rewardContent = null!;

    public Func<float, float> nextRewardAnimCurve = static t => t;
    public float nextRewardAnimTime;

    private readonly List<UITreasureReward> rewardItems = [];

    /// <summary>The number of pages left, including the visible one.</summary>
    private int rewardIndex;

    public static KyrraUITreasureRewards? instance => SceneSingleton<KyrraUITreasureRewards>.Current;

    public override void Show(bool instant)
    {
        StopAllRoutines();
        rewardItems.DestroyAll();
        rewardContent.Position = Vector2.Zero;
        nextRewardButton.Object.SetActive(true);
        nextRewardButton.Interactable = true;
        base.Show(instant);
    }

    public void Show(TreasureRewardsList rewards)
    {
        Show(true);
        SetupRewards(rewards);
    }

    public override void Hide(bool instant)
    {
        base.Hide(instant);
        if (rewardItems.Count > 0)
            UserDataManager.RefreshWhenAllowed<User>();
    }

    public void SetupRewards(TreasureRewardsList rewards)
    {
        rewardLayout.LocalScale = Vector3.Zero;
        rewardItems.AddCards(rewardTemplate, rewardContent.Transform, rewards.prizes, static (page, prize) => page.Refresh(prize));
        rewardIndex = rewardItems.Count;
        nextRewardText.Text = rewardIndex > 0 ? "Next Reward" : "Finish!";
        nextRewardButton.SetListener(OnClickNextReward);
    }

    public void OnClickNextReward()
    {
        if (rewardIndex <= 1)
        {
            Hide(false);
            return;
        }

        if (--rewardIndex == 1)
            nextRewardText.Text = "Finish!";
        else
            KyrraSettings.Haptics.PlaySuccessHaptic();
        StartRoutine(Tween.SlidePage(rewardContent, PageWidth, nextRewardAnimTime, nextRewardAnimCurve, nextRewardButton));
    }

    protected override void OnCreated()
    {
        SceneSingleton<KyrraUITreasureRewards>.Current = this;
        base.OnCreated();
    }
}
