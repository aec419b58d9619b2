/// <summary>Offers a trip to the bonus island.</summary>
public sealed class UIVIPOffer : UIOfferScreen
{
    public VIPIslandManager islandManager = null!;

    public static UIVIPOffer? instance => SceneSingleton<UIVIPOffer>.Current;

    public override void Show()
    {
        base.Show();
        BeginOffer();
    }

    public void GoToIsland()
    {
        // A refused answer neither sets up the island nor reaches Hide.
        if (!TryAnswer())
            return;
        // The island is set up while the offer is still open; closing comes second.
        islandManager.SetUpLevel();
        Hide();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingleton<UIVIPOffer>.Current = this;
    }
}
