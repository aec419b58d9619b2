public sealed partial class CraftBuilding
{
    public sealed class CraftInput
    {
        public ResourceManager.Type resource;

        /// <summary>Input units needed per unit of output.</summary>
        public int amount;
    }

    /// <summary>A recipe, bought once.</summary>
    public sealed partial class Craftable
    {
        public CraftInput inputResource = new();
        public ResourceManager.Type outputResource;

        /// <summary>The animation that the hut's model plays when it crafts.</summary>
        public string animationSequence = "";

        /// <summary>
        /// Init replaces this instance, so a handler added or a flag set on it before Init does not
        /// carry over to the upgrade used afterwards.
        /// </summary>
        public HutUpgrade upgrade = new();

        [SetAtRuntime]
        public ActionTrigger depositAction = null!;

        [SetAtRuntime]
        public CraftBuilding building = null!;
        public ResourceManager.Data? outputData;

        /// <summary>Seconds to produce one unit idly, without input.</summary>
        public int idleProductionTime;

        public float idleProductionTimer;

        public bool isUnlocked
        {
            get => upgrade.isUnlocked;
            set => upgrade.isUnlocked = value;
        }

        /// <summary>
        /// Taken from the input resource's data, not the output's; 0 when that resource has no
        /// data.
        /// </summary>
        public float unlockPrice => ResourceManager.GetData(inputResource.resource)?.unlockValue ?? 0;

        /// <summary>The stock at which idle and offline production stop.</summary>
        public int capacity => (int)MathF.Floor(upgrade.GetAffect2());

        /// <summary>
        /// Covers both purchases: a locked recipe is checked against unlockPrice, an unlocked one
        /// against the cost of its next level, and a maxed one can't be bought.
        /// </summary>
        internal bool CanBuy =>
            isUnlocked ? !upgrade.isMaxed && Currencies.money.CanAfford(upgrade.GetCost()) : Currencies.money.CanAfford(unlockPrice);

        /// <summary>
        /// The order matters: outputData feeds both MakeUpgrade and UpdateUpgrade, and the upgrade
        /// must exist before its levels and unlocked state are loaded.
        /// </summary>
        public void Init(CraftBuilding building)
        {
            this.building = building;
            outputData = ResourceManager.GetData(outputResource);
            upgrade = MakeUpgrade(outputData);
            upgrade.onUpgrade.Add(UpdateUpgrade);
            upgrade.Load();
            // Computes the time here too, so that it is set even if loading raises no upgrade
            // event.
            UpdateUpgrade();
            // Each recipe adds its own trigger to the building's object. AllowUseDeposit is
            // decided per recipe, while the begin check and the deposit itself are the building's.
            depositAction = building
                .Object.Add<ActionTrigger>()
                .Setup(CharacterActions.Action.DEPOSIT_RESOURCE, CharacterAnimation.Type.DEPOSIT_RESOURCE)
                .SetupAllowUse(AllowUseDeposit)
                .SetupAllowBegin(building.HasNotDeposited)
                .SetupBeginEnd(building.DepositForAllRecipes, null);
            Load();
        }

        /// <summary>
        /// Treats the upgrade's effect as a percentage taken off the base time, then rounds down to
        /// whole seconds: base 10 with effect 25 gives 7.5, stored as 7. Without output data the
        /// time is 0.
        /// </summary>
        public void UpdateUpgrade()
        {
            var baseTime = outputData?.idleProductionTime ?? 0;
            idleProductionTime = (int)MathF.Floor(baseTime + (baseTime * (upgrade.GetAffect() / -100)));
        }

        public void Load() => upgrade.LoadUnlocked();

        public void Save() => upgrade.SaveUnlocked();

        /// <summary>Deposits the carried input immediately, since the player is at the hut when the recipe is unlocked.</summary>
        public void OnUnlocked()
        {
            if (Player.instance is { } player)
                BeginDeposit(player);
        }

        public void EnableDepositAction() => depositAction.Resume();

        internal void Unsubscribe() => upgrade.onUpgrade.Remove(UpdateUpgrade);

        /// <summary>
        /// The id comes from the output resource alone, so recipes with the same output would share
        /// storage keys. Prices scale with the output's value: a value of 10 gives a base cost of
        /// 50 and a linear increase of 30; without data both are 0.
        /// </summary>
        private HutUpgrade MakeUpgrade(ResourceManager.Data? output)
        {
            var id = $"craftbuilding-{outputResource}";
            var worth = output?.value ?? 0;
            var shared = HutUpgrade.Of(id, id + "-unlocked");
            shared.icon = output?.npcIcon512;
            shared.displayName = output?.name ?? "";
            shared.affectPrefix = "";
            shared.affectSuffix = "% Speed";
            shared.baseAffect = 0;
            shared.affectMultiplier = 5;
            shared.baseAffect2 = 3;
            shared.affect2Multiplier = 3;
            shared.maxLevel = 10;
            shared.baseCost = 5 * worth;
            shared.baseExpo = 1.1f;
            shared.linearIncrease = 3 * worth;
            return shared;
        }
    }
}
