/// <summary>Buys what the player carries.</summary>
public sealed partial class SaleBuilding : Building
{
    public string DisplayName = "";
    public ShopColors shopcolor;
    public List<ResourceManager.Type> acceptedResources = [];

    /// <summary>Where models of the goods are shown.</summary>
    public List<Transform> dynamicItemPoints = [];

    public List<saleBlackBoards> salePriceTemplates = [];
    public SaleBoardPositions activeSaleBoard;
    public SceneObject leftSaleBoard = null!;
    public SceneObject rightSaleBoard = null!;
    public Vector3 dynamicItemRotation;

    /// <summary>Shown while an upgrade of the hut can be bought.</summary>
    public SceneObject affordablePrompt = null!;

    /// <summary>Where the player is put when the screen changes to this hut.</summary>
    public Transform playerWarpPos = null!;

    public MeshRenderer characterMesh = null!;
    public MeshRenderer shopMesh = null!;
    public MeshRenderer shopMetalMesh = null!;
    public List<ShopColorData> colorData = [];
    public SceneObject singleResourceLayout = null!;
    public SceneObject doubleResourceLayout = null!;
    public SceneObject tripleResourceLayout = null!;

    public void RefreshWorldUI() { } // TODO

    public void CheckSaleSigns() { } // TODO

    public bool AllowUse(BaseCharacter user) => false; // TODO

    public void Begin(BaseCharacter user) { } // TODO

    public void AddItem(ResourceManager.Data data, SceneObject layout, int index) { } // TODO
}
