/// <summary>What a trip to the bonus island brought.</summary>
public sealed class UIVipLevelEnd : UIBaseScreen
{
    private static readonly PerHost<float> earned = new();

    public Label reward = null!;
    public VIPIslandManager islandManager = null!;
    public Button GetX3Button = null!;

    public static UIVipLevelEnd? instance => SceneSingle<UIVipLevelEnd>.Current;

    public static float rewardAmount
    {
        get => earned.Value;
        set => earned.Value = value;
    }

    public void OnClickGetX3() { } // TODO

    public void OnClickNoThanks() { } // TODO

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<UIVipLevelEnd>.Current = this;
    }
}
