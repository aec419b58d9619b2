using Code.ZPSDKControllers;

/// <summary>The hut's visuals: icons and models of its goods, its colour and its price boards.</summary>
public sealed partial class SaleBuilding
{
    private const float GoodsSize = 0.62f;

    /// <summary>Seconds of real time after the start until the price board is shown.</summary>
    private const float BoardDelay = 0.2f;

    /// <summary>Where models of the goods are shown.</summary>
    public List<Transform> dynamicItemPoints = [];

    /// <summary>The rotation of the goods' models, in degrees.</summary>
    public Vector3 dynamicItemRotation;

    public List<saleBlackBoards> salePriceTemplates = [];
    public SaleBoardPositions activeSaleBoard;
    public SceneObject? leftSaleBoard;
    public SceneObject? rightSaleBoard;
    public MeshRenderer? characterMesh;
    public MeshRenderer? shopMesh;
    public MeshRenderer? shopMetalMesh;
    public List<ShopColorData> colorData = [];
    public SceneObject? singleResourceLayout;
    public SceneObject? doubleResourceLayout;
    public SceneObject? tripleResourceLayout;

    /// <summary>The price tags, ordered by board and then by accepted resource.</summary>
    public readonly List<UIInventoryDisplayItem> spawnedSalePrices = [];

    /// <summary>Brings the price tags up to date.</summary>
    public void CheckSaleSigns()
    {
        if (!RemoteParameters.useShopBlackboards)
        {
            HideBoards();
            spawnedSalePrices.ForEach(static tag => Scenes.Destroy(tag.Object));
            spawnedSalePrices.Clear();
            return;
        }

        // This runs on every money change, so reuse the tags and update only their text.
        if (spawnedSalePrices.Count == 0)
            SpawnPrices();
        var tags = spawnedSalePrices.GetEnumerator();
        foreach (var _ in salePriceTemplates)
        {
            foreach (var resource in Accepted)
            {
                if (tags.MoveNext())
                    tags.Current.amount.Text = Currency.Format(resource.value);
            }
        }
    }

    /// <summary>Sets the resource icon in one slot of a layout.</summary>
    public void AddItem(ResourceManager.Data data, SceneObject layout, int index)
    {
        if (layout.Transform.GetChild(index).Object.GetInChildren<Image>(includeInactive: true) is { } image)
            image.Sprite = data.icon;
    }

    private void ShowIcons()
    {
        if (acceptedResources.Count is < 1 or > 3)
        {
            EngineLog.Error("Attempting to create Shop UI for more than 3 resources (or zero)");
            return;
        }

        SceneObject?[] layouts = [singleResourceLayout, doubleResourceLayout, tripleResourceLayout];
        if (layouts[acceptedResources.Count - 1].OrNull() is not { } layout)
            return;
        layout.SetActive(true);
        foreach (var (index, resource) in Accepted.Index())
            AddItem(resource, layout, index);
    }

    private void ShowGoods()
    {
        foreach (var point in dynamicItemPoints)
        {
            if (ResourceManager.GetData(acceptedResources.RandomItem())?.worldModel is not { } model)
                continue;
            var item = model.Build(point);
            item.Transform.LocalAngles = dynamicItemRotation;
            GameUtil.SizeObjectToFixedWorldSize(item, GoodsSize);
            GameUtil.PositionObjectOnFloor(item, point.Position);
        }
    }

    private void ApplyColors()
    {
        if (colorData.Find(data => data.shopColor == shopcolor) is not { } colors)
            return;
        if (characterMesh != null)
            characterMesh.Material = colors.characterMaterial;
        if (shopMesh != null)
            shopMesh.Material = colors.shopMaterial;
        if (shopMetalMesh != null)
            shopMetalMesh.Material = colors.shopMaterialMetal;
    }

    private void SpawnPrices()
    {
        foreach (var board in salePriceTemplates)
        {
            foreach (var resource in Accepted)
            {
                spawnedSalePrices.Add(board.item.Build<UIInventoryDisplayItem>(board.layoutGroup, tag => tag.icon.Sprite = resource.icon));
            }
        }
    }

    private void ShowBoardIfEnabled()
    {
        if (RemoteParameters.useShopBlackboards)
            ShowActiveBoard();
    }

    private void ShowActiveBoard()
    {
        leftSaleBoard.OrNull()?.SetActive(activeSaleBoard == SaleBoardPositions.LEFT);
        rightSaleBoard.OrNull()?.SetActive(activeSaleBoard == SaleBoardPositions.RIGHT);
    }

    private void HideBoards()
    {
        leftSaleBoard.OrNull()?.SetActive(false);
        rightSaleBoard.OrNull()?.SetActive(false);
    }
}
