using Code.ZPSDKControllers;

/// <summary>A hut where the player sells carried resources.</summary>
public sealed class SaleBuilding : Hut
{
    /// <summary>How many times as much a sale pays with the income boost, which counts in each unit's value and again at the sale.</summary>
    internal const float TotalIncomeBoost = ResourceManager.Data.IncomeBoost * SaleIncomeBoost;
    private const float SaleIncomeBoost = 1.5f;

    private const float CoinHeight = 2;
    private const float GoodsSize = 0.62f;

    /// <summary>Seconds of real time after the start until the price board is shown.</summary>
    private const float BoardDelay = 0.2f;

    public string DisplayName = "";
    public ShopColors shopcolor;

    /// <summary>The resources that the hut buys; one to three of them.</summary>
    public List<ResourceManager.Type> acceptedResources = [];

    /// <summary>Where the player is teleported when the shop screen switches to this hut.</summary>
    public Transform playerWarpPos = null!;

    public ActionTrigger action = null!;

    /// <summary>Raised with the total after the player has been paid for a sale.</summary>
    public readonly EventList<double> onSold = new();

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

    public enum ShopColors
    {
        RED = 0,
        BLUE = 1,
        PURPLE = 2,
        PINK = 3,
    }

    public enum SaleBoardPositions
    {
        LEFT = 0,
        RIGHT = 1,
    }

    protected override UIHutScreen? Menu => UISaleShopScreen.instance;

    private IEnumerable<ResourceManager.Data> Accepted => acceptedResources.Select(ResourceManager.GetData).OfType<ResourceManager.Data>();

    public override void RefreshWorldUI()
    {
        affordablePrompt
            .OrNull()
            ?.SetActive(Accepted.Any(static r => Currencies.money.CanAfford(r.upgrade.GetCost()) && r.resourceUnlocked));
        CheckSaleSigns();
    }

    public bool AllowUse(BaseCharacter user) => user is Player { inventory: { } carried } && FindGoods(carried).Count > 0;

    /// <summary>Sells all carried goods that the hut accepts. The money is credited when the goods' animation ends.</summary>
    public void Begin(BaseCharacter user)
    {
        SoundManager.PlaySound(SoundManager.SoundEventType.SELL_WOOD);
        if (user.inventory is not { } carried)
            return;
        var goods = FindGoods(carried);
        if (goods.Count == 0)
            return;
        var total = goods.Sum(Price);
        var addMoney = Currencies.money.AddLater(total);
        SDKManager.Ads.ShowInterstitial("I_COLLECT");
        carried.ConsumeResources(
            goods.ConvertAll(static item => new Inventory.Consumption(item)),
            Transform.Position,
            playHaptics: true,
            () => Pay(addMoney, total, user)
        );
    }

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

    protected override void ShowMenu() => UISaleShopScreen.instance?.Show(this);

    protected override void OnCreated()
    {
        type = Type.SELL;
        base.OnCreated();
        action = Object.Add<ActionTrigger>().SetupAllowUse(AllowUse).SetupBeginEnd(Begin, null);
        ShowActiveBoard();
    }

    protected override void OnStarted()
    {
        ShowIcons();
        ShowGoods();
        ApplyColors();
        foreach (var resource in Accepted)
            resource.upgrade.onUpgrade.Add(RefreshWorldUI);
        base.OnStarted();
        HideBoards();
        this.After(BoardDelay, ShowBoardAfterTutorial);
        if (!SDKManager.RemoteConfig.isReady)
            SDKManager.RemoteConfig.onRemoteConfigFetched.Add(ApplyLateSwitch);
        FTUEManager.instance?.onAllOnboardingCompleted.Add(ShowBoardIfEnabled);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        foreach (var resource in Accepted)
            resource.upgrade.onUpgrade.Remove(RefreshWorldUI);
        SDKManager.RemoteConfig.onRemoteConfigFetched.Remove(ApplyLateSwitch);
        FTUEManager.instance?.onAllOnboardingCompleted.Remove(ShowBoardIfEnabled);
    }

    /// <summary>
    /// The carried goods that the hut buys. From a full bag it also buys goods that have no market yet: the player could not get rid of
    /// them, nor earn the money for their market.
    /// </summary>
    private List<Inventory.Item> FindGoods(Inventory carried) =>
        carried.contents.FindAll(item =>
            item.amount > 0 && (acceptedResources.Contains(item.resource) || (carried.isFull && !HasMarket(item.resource)))
        );

    private static bool HasMarket(ResourceManager.Type resource) =>
        UISaleShopScreen.shopViewOrder.Exists(market => market.acceptedResources.Contains(resource));

    /// <summary>The price of a stack. Computed in single precision on purpose, to keep the established prices.</summary>
    private static double Price(Inventory.Item item)
    {
        var boost = TimedUpgradeManager.Get("income") is { isActive: true } ? SaleIncomeBoost : 1;
        return (ResourceManager.GetData(item.resource)?.value ?? 0) * item.amount * boost;
    }

    private void Pay(Action addMoney, double total, BaseCharacter user)
    {
        addMoney();
        // A prestige hides the hut's raft before it ends the sale.
        if (!this.IsAlive() || !Object.IsActive || !user.IsAlive())
            return;
        FXManager.MakeAmountCoin(total, Transform.Position, user.Transform, CoinHeight, withExplosion: true);
        SoundManager.PlaySound(SoundManager.SoundEventType.SELL);
        onSold.Invoke(total);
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

    /// <summary>Shows the price board if the remote config, which arrived after the hut, enables it.</summary>
    private void ApplyLateSwitch()
    {
        CheckSaleSigns();
        ShowBoardAfterTutorial();
    }

    private void ShowBoardAfterTutorial()
    {
        if (!FTUEManager.isOnboarding)
            ShowBoardIfEnabled();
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

    /// <summary>A board of prices, with a tag for each resource.</summary>
    public sealed class saleBlackBoards
    {
        public Template item = null!;
        public Transform layoutGroup = null!;
    }

    public sealed class ShopColorData
    {
        public ShopColors shopColor;
        public Material shopMaterial = null!;
        public Material characterMaterial = null!;
        public Material shopMaterialMetal = null!;
    }
}
