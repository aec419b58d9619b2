/// <summary>Shows and pays the rewards of quests, one after the other.</summary>
public sealed class UIQuestRewardScreen : UIBaseScreen
{
    public UIReward rewardDisplay = null!;

    private readonly Queue<(Reward Reward, Action? Collected)> waiting = [];
    private readonly OwedRewards owed = new();

    /// <summary>Not collected before the last run ended. Their quests are done and would not pay again.</summary>
    private List<Reward> leftOver = [];

    /// <summary>None once it has been collected.</summary>
    private Reward? reward;

    private Action? onCollect;

    public static UIQuestRewardScreen? instance => SceneSingle<UIQuestRewardScreen>.Current;

    public override bool NeedsAnswer => true;

    /// <param name="reward">What is paid when the player takes it.</param>
    /// <param name="onCollect">Runs after that.</param>
    public void Show(Reward reward, Action? onCollect)
    {
        owed.Add(reward);
        if (isVisible)
            waiting.Enqueue((reward, onCollect));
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
        if (waiting.TryDequeue(out var next))
            Present(next.Reward, next.Collected);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<UIQuestRewardScreen>.Current = this;
        leftOver = owed.Load();
    }

    protected override void OnStarted() => leftOver.ForEach(owed.Pay);

    private void Present(Reward reward, Action? onCollect)
    {
        base.Show();
        this.reward = reward;
        this.onCollect = onCollect;
        rewardDisplay.Refresh(reward);
        EnableButtons();
    }
}
