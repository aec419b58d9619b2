/// <summary>Shows and pays the reward of a quest.</summary>
public sealed class UIQuestRewardScreen : UIBaseScreen
{
    public UIReward rewardDisplay = null!;

    public static UIQuestRewardScreen? instance => SceneSingle<UIQuestRewardScreen>.Current;

    public void Show(Reward reward, Action? onCollect) { } // TODO

    public void OnClickCollect() { } // TODO

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<UIQuestRewardScreen>.Current = this;
    }
}
