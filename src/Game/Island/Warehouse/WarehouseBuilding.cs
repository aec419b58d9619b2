/// <summary>A hut that hires animal helpers and stores what they harvest.</summary>
public sealed class WarehouseBuilding : StockHut
{
    /// <summary>Hours of offline time needed to fill a collection from empty.</summary>
    public const float offlineHoursToFullCapacity = 4;

    /// <summary>Seconds between the icons of two resources.</summary>
    private const float IconDelay = 0.2f;
    private const float TransparentDistance = 5;
    private const float OpaqueDistance = 6;

    private static readonly PerHost<List<WarehouseBuilding>> all = new(static () => []);

    public List<Collection> collections = [];
    public Template helperTemplate = null!;

    /// <summary>Where a new helper appears.</summary>
    public Transform spawnPoint = null!;

    /// <summary>Where helpers bring their load.</summary>
    public Transform collectionPoint = null!;

    public ActionTrigger collectAction = null!;

    /// <summary>Shown while a new helper can be hired.</summary>
    public SceneObject? npcAffordablePrompt;

    /// <summary>Raised when a helper makes a delivery.</summary>
    public readonly EventList onHelperDeposit = new();

    /// <summary>Raised when the player starts collecting the stock.</summary>
    public readonly EventList onPlayerCollect = new();

    /// <summary>Whether the tutorial's helper has been hired.</summary>
    public bool isHelperOnboardingComplete;

    public MeshRenderer? hutMesh;
    public Material? transparentMaterial;
    public bool isTransparent;

    private Material? originalMat;

    /// <summary>All existing warehouses.</summary>
    public static List<WarehouseBuilding> objects => all.Value;

    public int totalInventoryCount => inventory.totalItems;

    protected override string StorageKeyPrefix => "warehouse-";

    protected override UIHutScreen? Menu => UIWarehouseScreen.instance;

    public override void RefreshWorldUI()
    {
        var canHire = collections.Exists(static collection => collection.CanHire);
        npcAffordablePrompt.OrNull()?.SetActive(canHire);
        affordablePrompt.OrNull()?.SetActive(canHire || collections.Exists(static collection => collection.CanUpgrade));
    }

    public override void OnOfflineEarnings(double hours)
    {
        foreach (var collection in collections)
        {
            if (collection.isUnlocked)
                collection.ProduceOffline((float)hours);
        }
    }

    public bool AllowUseCollect(BaseCharacter user) => user is Player;

    public void BeginCollect(BaseCharacter user) => onPlayerCollect.Invoke();

    public bool IsOurHelper(Helper helper) => collections.Exists(collection => collection.spawnedHelpers.Contains(helper));

    /// <summary>Clears the stock and resets all collections on a prestige.</summary>
    public void ResetWarehouseProgress()
    {
        inventory.Clear();
        collections.ForEach(static collection => collection.ResetCollection());
    }

    protected override void ShowMenu() => UIWarehouseScreen.instance?.Show(this);

    protected override void InitializeGoods() => collections.ForEach(collection => collection.Init(this));

    protected override void OnCreated()
    {
        type = Type.WAREHOUSE;
        objects.Add(this);
        base.OnCreated();
        collectAction = Object.Add<ActionTrigger>().SetupAllowUse(AllowUseCollect).SetupBeginEnd(BeginCollect, null);
        originalMat = hutMesh.OrNull()?.Material;
        PrestigeManager.onPrestige.Add(ResetWarehouseProgress);
    }

    protected override void OnFrame()
    {
        if (Player.instance is not { } player)
            return;
        if (collectAction.activeUser == player && totalInventoryCount > 0)
            HandOut(player);
        collections.ForEach(static collection => collection.ResumeDepositsIfNotFull());
        UpdateTransparency(player.Transform.Position);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        objects.Remove(this);
        PrestigeManager.onPrestige.Remove(ResetWarehouseProgress);
        collections.ForEach(static collection => collection.Unsubscribe());
    }

    /// <summary>Gives the player as much as it can carry, the newest resource first.</summary>
    private void HandOut(Player player)
    {
        if (player.inventory is not { } carried)
            return;
        var iconCount = 0;
        for (var i = inventory.contents.Count - 1; i >= 0; i--)
        {
            var resource = inventory.contents[i].resource;
            var amount = Math.Min(inventory.contents[i].amount, carried.emptySpaces);
            if (amount <= 0)
                continue;
            carried.AddResource(resource, amount);
            inventory.ConsumeResource(resource, amount);
            this.After(IconDelay * iconCount++, () => PlayHandOutEffect(resource, amount, player));
        }
    }

    /// <summary>Makes the hut transparent while the player is behind it.</summary>
    private void UpdateTransparency(Vector3 player)
    {
        if (hutMesh.OrNull() is not { } mesh || transparentMaterial == null || originalMat == null)
            return;
        var distance = Vector3.Distance(player, Transform.Position);
        var isBehind = player.Z > Transform.Position.Z;
        if (!isTransparent && isBehind && distance < TransparentDistance)
        {
            transparentMaterial.Texture = originalMat.Texture;
            mesh.Material = transparentMaterial;
            isTransparent = true;
        }
        else if (isTransparent && (!isBehind || distance > OpaqueDistance))
        {
            mesh.Material = originalMat;
            isTransparent = false;
        }
    }

    /// <summary>One resource of a warehouse, and the helper for it.</summary>
    public sealed class Collection
    {
        /// <summary>Helpers get no faster beyond this level.</summary>
        private const int FastestLevel = 39;

        public ResourceManager.Type resource;

        /// <summary>Whether this is the tutorial's collection, which is free.</summary>
        public bool isOnBoardingHelper;

        public HutUpgrade upgrade = new();
        public readonly List<Helper> spawnedHelpers = [];

        /// <summary>The helper's base walking speed, before upgrades.</summary>
        public float originalHelperSpeed = 1;
        public float originalHelperHarvestSpeed = 1;

        [SetAtRuntime]
        public ActionTrigger depositAction = null!;

        /// <summary>Set by <see cref="Init"/>.</summary>
        [SetAtRuntime]
        public WarehouseBuilding warehouse = null!;

        public bool isUnlocked
        {
            get => upgrade.isUnlocked;
            set => upgrade.isUnlocked = value;
        }

        public float unlockPrice => isOnBoardingHelper ? 0 : ResourceManager.GetData(resource)?.unlockValue ?? 0;

        /// <summary>The warehouse's capacity for this resource.</summary>
        public int maxAmount => (int)MathF.Floor(upgrade.GetAffect2());

        internal bool CanHire => !isUnlocked && Currencies.money.CanAfford(unlockPrice) && IsHarvestable(resource);

        internal bool CanUpgrade => isUnlocked && Currencies.money.CanAfford(upgrade.GetCost());

        public void Init(WarehouseBuilding warehouse)
        {
            EngineLog.Detail($"warehouse Init{resource}");
            this.warehouse = warehouse;
            upgrade = MakeUpgrade(ResourceManager.GetData(resource));
            upgrade.onUpgrade.Add(UpdateHelperSpeed);
            upgrade.Load();
            depositAction = warehouse
                .Object.Add<ActionTrigger>()
                .Setup(CharacterActions.Action.DEPOSIT_RESOURCE, CharacterAnimation.Type.DEPOSIT_RESOURCE)
                .SetupAllowUse(AllowUseDeposit)
                .SetupBeginEnd(BeginDeposit, null);
            Load();
            warehouse.inventory.SetLimit(resource, maxAmount);
            if (isUnlocked)
                AddHelper();
        }

        public void AddHelper()
        {
            var helper = warehouse.helperTemplate.Build<Helper>(
                null,
                made =>
                {
                    made.home = warehouse;
                    made.collection = this;
                }
            );
            originalHelperSpeed = helper.speed;
            originalHelperHarvestSpeed = helper.GetHarvestSpeed(resource);
            // While the scene is starting, the walkable surface may not exist yet.
            if (!helper.agent.Warp(warehouse.spawnPoint.Position))
                helper.Transform.Position = warehouse.spawnPoint.Position;
            spawnedHelpers.Add(helper);
            UpdateHelperSpeed();
            if (isOnBoardingHelper)
                warehouse.isHelperOnboardingComplete = true;
        }

        /// <summary>Applies the upgrade level to the helpers' speeds and the warehouse's capacity.</summary>
        public void UpdateHelperSpeed()
        {
            upgrade.levelBoost = Math.Min(0, FastestLevel - upgrade.level);
            var factor = upgrade.GetAffect() / 100;
            upgrade.levelBoost = 0;
            foreach (var helper in spawnedHelpers)
            {
                helper.speed = originalHelperSpeed * factor;
                helper.harvestSpeed = originalHelperHarvestSpeed * factor;
            }

            warehouse.inventory.SetLimit(resource, maxAmount);
        }

        public bool AllowUseDeposit(BaseCharacter user) =>
            user is Helper { inventory.totalItems: > 0 } helper && helper.collection == this && warehouse.IsOurHelper(helper);

        /// <summary>Moves as much of the helper's load as fits into the warehouse. The helper keeps the rest.</summary>
        public void BeginDeposit(BaseCharacter user)
        {
            if (user is not Helper { inventory: { contents.Count: > 0 } load } helper || !warehouse.IsOurHelper(helper))
                return;
            warehouse.onHelperDeposit.Invoke();
            var taken = new List<Inventory.Consumption>();
            foreach (var item in load.contents)
            {
                var freeSpace = Math.Max(0, maxAmount - warehouse.inventory.GetResource(item.resource));
                if (item.amount > freeSpace)
                    depositAction.Cancel();
                if (Math.Min(item.amount, freeSpace) is var amount and > 0)
                    taken.Add(new Inventory.Consumption(item.resource, amount));
            }

            if (taken.Count == 0)
                return;
            taken.ForEach(item => warehouse.inventory.AddResource(item.resource, item.amount));
            load.ConsumeResources(taken, warehouse.Transform.Position);
        }

        public void EnableDepositAction() => depositAction.Resume();

        public bool isInventoryFull(ResourceManager.Type resource) => warehouse.inventory.GetResource(resource) >= maxAmount;

        public void Load() => upgrade.LoadUnlocked();

        /// <summary>Saves the unlock state. If unlocked, other warehouses with the same resource also get their helper.</summary>
        public void Save()
        {
            upgrade.SaveUnlocked();
            if (!isUnlocked)
                return;
            foreach (var other in objects.Where(static hut => hut.Object.IsActive).SelectMany(static hut => hut.collections))
            {
                if (other != this && other.upgrade == upgrade && other.spawnedHelpers.Count == 0)
                    other.AddHelper();
            }
        }

        /// <summary>Locks the collection again and destroys its helpers.</summary>
        public void ResetCollection()
        {
            if (warehouse == null)
            {
                EngineLog.Info($"null barn upgrade for: {resource}");
                return;
            }

            // Destroy the helpers even if already locked: the flag is shared, and another warehouse may have reset it first.
            foreach (var helper in spawnedHelpers)
            {
                // The load is saved per resource, so the next helper would otherwise inherit it.
                helper.inventory?.Clear();
                Scenes.Destroy(helper.Object);
            }

            spawnedHelpers.Clear();
            if (!isUnlocked)
                return;
            isUnlocked = false;
            upgrade.ResetUpgrade();
            Save();
        }

        /// <summary>Re-enables deposits once there is room again; a delivery that didn't fit disables them.</summary>
        internal void ResumeDepositsIfNotFull()
        {
            if (!depositAction.isActive && !isInventoryFull(resource))
                EnableDepositAction();
        }

        internal void ProduceOffline(float hours)
        {
            warehouse.inventory.SetLimit(resource, maxAmount);
            var made = (int)MathF.Floor(maxAmount / offlineHoursToFullCapacity * hours);
            if (made > 0)
                warehouse.inventory.AddResource(resource, made);
            EngineLog.Info($"made {made} {resource} offline");
        }

        internal void Unsubscribe() => upgrade.onUpgrade.Remove(UpdateHelperSpeed);

        private HutUpgrade MakeUpgrade(ResourceManager.Data? record)
        {
            var shared = HutUpgrade.Of($"warehouse-{resource}", $"warehouse-collection-{resource}-unlocked");
            shared.icon = record?.npcIcon512;
            shared.displayName = record?.name + " Collection";
            shared.affectPrefix = "";
            shared.affectSuffix = "% Speed";
            shared.baseAffect = 100;
            shared.affectMultiplier = 5;
            shared.baseAffect2 = 100;
            shared.affect2Multiplier = 50;
            shared.linearIncrease = 30 * (record?.baseValue ?? 0);
            shared.baseCost = shared.linearIncrease;
            shared.baseExpo = 1.1f;
            return shared;
        }
    }
}
