/// <summary>Offers to sell what the warehouses hold when the player comes back.</summary>
public sealed class UIOfflineEarnings : UIBaseScreen
{
    public SceneObject loadingSpinner = null!;
    public SceneObject moneyObject = null!;
    public Label moneyLabel = null!;
    public Button sellButton = null!;
    public SceneObject rvIcon = null!;
    public float minimumOfflineHours = 1;
    public float totalEarnings;

    public static UIOfflineEarnings? instance => SceneSingle<UIOfflineEarnings>.Current;

    public void OnClickSell() { } // TODO

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<UIOfflineEarnings>.Current = this; // TODO
    }
}
