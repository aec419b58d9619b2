public sealed partial class WarehouseBuilding
{
    /// <summary>One resource of a warehouse, and the helper for it.</summary>
    public sealed class Collection
    {
        public ResourceManager.Type resource;
        public bool isUnlocked;

        /// <summary>The tutorial's collection; it is free.</summary>
        public bool isOnBoardingHelper;

        public Upgrade upgrade = new();
        public readonly List<Helper> spawnedHelpers = [];
        public float originalHelperSpeed = 1;
        public float originalHelperHarvestSpeed = 1;
        public ActionTrigger depositAction = null!;
        public WarehouseBuilding warehouse = null!;

        public float unlockPrice => isOnBoardingHelper ? 0 : ResourceManager.GetData(resource)?.unlockValue ?? 0;

        public int maxAmount => (int)MathF.Floor(upgrade.GetAffect2());

        public void Init(WarehouseBuilding warehouse) => this.warehouse = warehouse; // TODO

        public void Load() { } // TODO

        public void Save() { } // TODO

        public void AddHelper() { } // TODO

        public void UpdateHelperSpeed() { } // TODO

        public void EnableDepositAction() => depositAction.Resume();

        public bool AllowUseDeposit(BaseCharacter user) => false; // TODO

        public void BeginDeposit(BaseCharacter user) { } // TODO

        public void ResetCollection() { } // TODO

        public bool isInventoryFull(ResourceManager.Type resource) => warehouse.inventory.GetResource(resource) >= maxAmount;
    }
}
