/// <summary>Where the player dresses the characters.</summary>
public sealed class UIShop : UIBaseScreen
{
    private static readonly PerHost<bool> teaches = new();

    public CharacterManager.Character? selectedCharacter;
    public CharacterManager.Skin? currentSkin;
    public ShopManager.ShopSet? selectedShopSet;
    public ListRows<UIShopItem> list = null!;
    public SceneObject newMarker = null!;
    public Button buyButton = null!;
    public Button ownedButton = null!;
    public UIRVButton adButton = null!;
    public Label counterLabel = null!;
    public Label counterLabelMax = null!;
    public Label specialAbilityDescription = null!;
    public SceneObject descriptionBox = null!;
    public SceneObject shopDisplay = null!;

    public static UIShop? instance => SceneSingle<UIShop>.Current;

    /// <summary>Whether the player's first skin still waits to be bought.</summary>
    public static bool isOnboarding
    {
        get => teaches.Value;
        set => teaches.Value = value;
    }

    public bool newMarkerVisible => false; // TODO

    /// <param name="direction">-1 or 1 to step through the characters, 0 to draw again.</param>
    public void SetCharacter(int direction) { } // TODO

    public void SetShopSet(ShopManager.ShopSet set, CharacterManager.Skin skin) { } // TODO

    public void Populate() { } // TODO

    public void RefreshButtons() { } // TODO

    public void RefreshNewMarker() { } // TODO

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<UIShop>.Current = this; // TODO
    }
}
