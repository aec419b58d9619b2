/// <summary>The sale prices of a sale hut.</summary>
public sealed class UISaleShopScreen : UIBaseScreen
{
    public UiElement box = null!;
    public ListRows<UISaleShopUpgrade> items = null!;
    public bool showHelp;
    public int indexForHelp;
    public SaleBuilding? currentShop;

    /// <summary>Keeps the player in place while the screen is open.</summary>
    public bool lockPlayer;

    public List<SaleBuilding> shopViewOrder = [];
    public SceneObject UIShopSwapButtons = null!;
    public Label leftShop = null!;
    public Label rightShop = null!;
    public Label currentShopTitle = null!;

    public static UISaleShopScreen? instance => SceneSingle<UISaleShopScreen>.Current;

    public void Show(SaleBuilding building) { } // TODO

    public void NextShop() { } // TODO

    public void PreviousShop() { } // TODO

    public void LockPlayerOnEnter(bool isLocked) => lockPlayer = isLocked; // TODO

    /// <summary>Shows or hides the pointing hand of a row.</summary>
    public void ToggleHelp(int index) { } // TODO

    public void OnClickClose() { } // TODO

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<UISaleShopScreen>.Current = this;
    }
}
