public sealed partial class WarehouseBuilding
{
    /// <summary>One resource of a warehouse, and the helper for it.</summary>
    public sealed partial class Collection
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
