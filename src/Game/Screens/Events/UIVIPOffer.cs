/// <summary>Offers a trip to the bonus island.</summary>
public sealed class UIVIPOffer : UIBaseScreen
{
    public VIPIslandManager islandManager = null!;

    public static UIVIPOffer? instance => SceneSingle<UIVIPOffer>.Current;

    public void GoToIsland()
    {
        islandManager.SetUpLevel();
        Hide();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<UIVIPOffer>.Current = this;
    }
}
