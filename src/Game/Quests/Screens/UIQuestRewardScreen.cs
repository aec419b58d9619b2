/// <summary>Shows and pays the rewards of quests, one after the other.</summary>
public sealed class UIQuestRewardScreen : UIBaseScreen
{
    public UIReward rewardDisplay = null!;

    private readonly Queue<(Reward Reward, Action? Collected)> queuedRewards = [];
    private readonly OwedRewards owed = new();

    /// <summary>Rewards left uncollected in the previous session. They are paid at start, since their quests won't pay again.</summary>
    private List<Reward> uncollectedRewards = [];

    /// <summary>The reward being shown; null once it has been collected.</summary>
    private Reward? reward;

    private Action? onCollect;

    public static UIQuestRewardScreen? instance => SceneSingleton<UIQuestRewardScreen>.Current;

    public override bool NeedsAnswer => true;

    /// <param name="reward">The reward to pay when the player collects it.</param>
    /// <param name="onCollect">Runs after the reward is paid.</param>
    public void Show(Reward reward, Action? onCollect)
    {
        owed.Add(reward);
        if (isVisible)
            queuedRewards.Enqueue((reward, onCollect));
        else
            Present(reward, onCollect);
    }

    public void OnClickCollect()
    {
        if (reward is not { } earned)
            return;
        reward = null;
        EnableButtons(false);
        Hide();
        owed.Pay(earned);
        Callback.RunOnce(ref onCollect);
    }

    public override void OnHideAnimationFinished()
    {
        base.OnHideAnimationFinished();
        if (queuedRewards.TryDequeue(out var next))
            Present(next.Reward, next.Collected);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingleton<UIQuestRewardScreen>.Current = this;
        uncollectedRewards = owed.Load();
    }

    protected override void OnStarted() => uncollectedRewards.ForEach(owed.Pay);

    private void Present(Reward reward, Action? onCollect)
    {
        base.Show();
        this.reward = reward;
        this.onCollect = onCollect;
        rewardDisplay.Refresh(reward);
        EnableButtons();
    }
}
