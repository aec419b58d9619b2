public sealed partial class CraftBuilding
{
    public sealed class CraftInput
    {
        public ResourceManager.Type resource;

        /// <summary>Units for one unit of output.</summary>
        public int amount;
    }

    /// <summary>A recipe, bought once.</summary>
    public sealed class Craftable
    {
        public CraftInput inputResource = new();
        public ResourceManager.Type outputResource;

        /// <summary>What the hut's model plays when it crafts.</summary>
        public string animationSequence = "";

        public bool isUnlocked;
        public Upgrade upgrade = new();
        public ActionTrigger depositAction = null!;
        public CraftBuilding building = null!;
        public ResourceManager.Data? outputData;

        /// <summary>Seconds for one unit made by itself.</summary>
        public int idleProductionTime;

        public float idleProductionTimer;

        public float unlockPrice => ResourceManager.GetData(inputResource.resource)?.unlockValue ?? 0;

        public void Init(CraftBuilding building) => this.building = building; // TODO

        public bool AllowUseDeposit(BaseCharacter user) => false; // TODO

        public void BeginDeposit(BaseCharacter user) { } // TODO

        public void UpdateUpgrade() { } // TODO

        public void Load() { } // TODO

        public void Save() { } // TODO

        public void OnUnlocked() { } // TODO

        public void EnableDepositAction() => depositAction.Resume();
    }
}
