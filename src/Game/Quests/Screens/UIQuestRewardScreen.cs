/// <summary>Shows and pays the rewards of quests, one after the other.</summary>
public sealed class UIQuestRewardScreen : UIBaseScreen
{
    public UIReward rewardDisplay = null!;

    private readonly Queue<(Reward Reward, Action? Collected)> waiting = [];

    /// <summary>None once it has been collected.</summary>
    private Reward? reward;

    private Action? onCollect;

    public static UIQuestRewardScreen? instance => SceneSingle<UIQuestRewardScreen>.Current;

    /// <param name="reward">What is paid when the player takes it.</param>
    /// <param name="onCollect">Runs after that.</param>
    public void Show(Reward reward, Action? onCollect)
    {
        if (isVisible)
        {
            waiting.Enqueue((reward, onCollect));
            return;
        }

        base.Show();
        (this.reward, this.onCollect) = (reward, onCollect);
        rewardDisplay.Refresh(reward);
        EnableButtons();
    }

    public void OnClickCollect()
    {
        if (reward is not { } earned) return;
        reward = null;
        EnableButtons(false);
        Hide();
        earned.Give();
        Callback.RunOnce(ref onCollect);
    }

    public override void OnHideAnimationFinished()
    {
        base.OnHideAnimationFinished();
        if (waiting.TryDequeue(out var next)) Show(next.Reward, next.Collected);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<UIQuestRewardScreen>.Current = this;
    }

    /// <summary>The quests are done and would not pay again.</summary>
    protected override void OnAppQuit()
    {
        reward?.Give();
        reward = null;
        while (waiting.TryDequeue(out var next)) next.Reward.Give();
    }
}
