/// <summary>A hut that converts one resource into another, both on deposit and over time.</summary>
public sealed class CraftBuilding : StockHut
{
    /// <summary>Seconds that a character's deposit action lasts.</summary>
    private const float DepositTime = 1;

    public List<Craftable> craftables = [];
    public Animator? modelAnimator;

    /// <summary>The character that has already deposited and is still at the hut.</summary>
    private BaseCharacter? lastDepositor;

    public string resourceNames => string.Join(' ', craftables.Select(static recipe => recipe.outputResource));

    protected override string StorageKeyPrefix => "craftbuilding-";

    protected override UIHutScreen? Menu => UICraftScreen.instance;

    public override void RefreshWorldUI() => affordablePrompt.OrNull()?.SetActive(craftables.Exists(static recipe => recipe.CanBuy));

    public override void OnOfflineEarnings(double hours)
    {
        foreach (var recipe in craftables)
        {
            if (recipe.isUnlocked)
                recipe.ProduceOffline((float)hours);
        }
    }

    protected override void ShowMenu() => UICraftScreen.instance?.Show(this);

    protected override void InitializeGoods() => craftables.ForEach(recipe => recipe.Init(this));

    protected override void OnFrame()
    {
        if (lastDepositor != null && !craftables.Exists(recipe => recipe.depositAction.HasUser(lastDepositor)))
            lastDepositor = null;
        foreach (var recipe in craftables)
        {
            if (recipe.isUnlocked)
                recipe.ProduceIdle(Clock.Delta);
        }
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        craftables.ForEach(static recipe => recipe.Unsubscribe());
    }

    /// <summary>
    /// Deposits for all recipes. A character uses one trigger at a time and would reach the next recipe's only on leaving, so the first
    /// trigger handles them all and the others are blocked until the next visit.
    /// </summary>
    private void DepositForAllRecipes(BaseCharacter user)
    {
        lastDepositor = user;
        if (user is Player player)
            ServeAllRecipes(player);
        this.After(DepositTime, () => EndDeposit(user));
    }

    /// <summary>
    /// Serves the last recipe first: the output of one is often the input of the next, which would process the same goods again.
    /// </summary>
    private void ServeAllRecipes(Player player)
    {
        var supplied = Enumerable.Reverse(craftables).Where(recipe => recipe.TakeInput(player)).ToList();
        foreach (var recipe in craftables)
        {
            // All recipes share one stock: this would return the input that the player has just brought for another recipe.
            var isInput = supplied.Exists(other => other.inputResource.resource == recipe.outputResource);
            if (recipe.isUnlocked && !isInput && !supplied.Contains(recipe))
                recipe.HandOut(player);
        }
    }

    /// <summary>Ends the deposit action, so that a character still at the hut can do something else, such as pay for a tile.</summary>
    private void EndDeposit(BaseCharacter user)
    {
        foreach (var recipe in craftables)
        {
            if (user.IsAlive() && recipe.depositAction.activeUser == user)
                recipe.depositAction.End(user);
        }
    }

    private bool HasNotDeposited(BaseCharacter user) => user != lastDepositor;

    /// <summary>A recipe, bought once.</summary>
    public sealed class Craftable
    {
        public CraftInput inputResource = new();
        public ResourceManager.Type outputResource;

        /// <summary>The animation that the hut's model plays when it crafts.</summary>
        public string animationSequence = "";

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

        public float unlockPrice => ResourceManager.GetData(inputResource.resource)?.unlockValue ?? 0;

        /// <summary>The stock at which idle and offline production stop.</summary>
        public int capacity => (int)MathF.Floor(upgrade.GetAffect2());

        internal bool CanBuy =>
            isUnlocked ? !upgrade.isMaxed && Currencies.money.CanAfford(upgrade.GetCost()) : Currencies.money.CanAfford(unlockPrice);

        private Inventory Stock => building.inventory;

        public void Init(CraftBuilding building)
        {
            this.building = building;
            outputData = ResourceManager.GetData(outputResource);
            upgrade = MakeUpgrade(outputData);
            upgrade.onUpgrade.Add(UpdateUpgrade);
            upgrade.Load();
            UpdateUpgrade();
            depositAction = building
                .Object.Add<ActionTrigger>()
                .Setup(CharacterActions.Action.DEPOSIT_RESOURCE, CharacterAnimation.Type.DEPOSIT_RESOURCE)
                .SetupAllowUse(AllowUseDeposit)
                .SetupAllowBegin(building.HasNotDeposited)
                .SetupBeginEnd(building.DepositForAllRecipes, null);
            Load();
        }

        /// <summary>Whether the player has anything to bring or to fetch.</summary>
        public bool AllowUseDeposit(BaseCharacter user)
        {
            if (isUnlocked)
                return user is Player { inventory: { } carried } && (carried.totalItems > 0 || Stock.GetResource(outputResource) > 0);
            if (user is Player)
                OnboardingEventManager.BeginEvent("FIRST_CRAFT_VISIT", "", 0);
            return false;
        }

        /// <summary>Takes all the input that the player carries, and hands out the output when the deposit animation ends.</summary>
        public void BeginDeposit(BaseCharacter user)
        {
            if (isUnlocked && user is Player player && !TakeInput(player))
                HandOut(player);
        }

        public void EnableDepositAction() => depositAction.Resume();

        /// <summary>Deposits the carried input immediately, since the player is at the hut when the recipe is unlocked.</summary>
        public void OnUnlocked()
        {
            if (Player.instance is { } player)
                BeginDeposit(player);
        }

        public void UpdateUpgrade()
        {
            var baseTime = outputData?.idleProductionTime ?? 0;
            idleProductionTime = (int)MathF.Floor(baseTime + (baseTime * (upgrade.GetAffect() / -100)));
        }

        public void Load() => upgrade.LoadUnlocked();

        public void Save() => upgrade.SaveUnlocked();

        /// <returns>Whether the player carried any input. If so, the output is handed out when the deposit animation ends.</returns>
        internal bool TakeInput(Player player)
        {
            if (!isUnlocked || player.inventory is not { } carried)
                return false;
            var input = carried.GetResource(inputResource.resource);
            if (input == 0)
                return false;

            Stock.AddResource(inputResource.resource, input);
            // Craft first: the animation's callback runs immediately if there are no items to animate.
            Craft();
            carried.ConsumeResource(inputResource.resource, input, building.Transform.Position, playHaptics: true, () => HandOut(player));
            return true;
        }

        /// <summary>Gives the player as much of the output as it can carry; the rest stays.</summary>
        internal void HandOut(Player player)
        {
            var ready = Stock.GetResource(outputResource);
            if (ready == 0 || player.inventory is not { } carried)
                return;
            var (_, excess) = carried.AddResource(outputResource, ready);
            var taken = ready - (int)MathF.Abs(excess);
            if (taken <= 0)
                return;
            OnboardingEventManager.BeginEvent("FIRST_CRAFT", "", 0);
            Stock.ConsumeResource(outputResource, taken);
            building.PlayHandOutEffect(outputResource, taken, player);
        }

        internal void ProduceIdle(float seconds)
        {
            idleProductionTimer += seconds;
            if (idleProductionTimer <= idleProductionTime)
                return;
            idleProductionTimer = 0;
            if (Stock.GetResource(outputResource) < capacity)
                Stock.AddResource(outputResource, 1);
        }

        internal void ProduceOffline(float hours)
        {
            var held = Stock.GetResource(outputResource);
            // Uses the base production time: speed upgrades apply only while the game runs.
            var made = (int)MathF.Floor(60 / (outputData?.idleProductionTime ?? 60) * hours);
            var added = Math.Max(0, Math.Min(held + made, capacity) - held);
            if (added > 0)
                Stock.AddResource(outputResource, added);
            EngineLog.Info($"crafter made {added} {outputResource} offline");
        }

        internal void Unsubscribe() => upgrade.onUpgrade.Remove(UpdateUpgrade);

        private void Craft()
        {
            var batches = Stock.GetResource(inputResource.resource) / Math.Max(1, inputResource.amount);
            if (batches == 0)
                return;
            Stock.AddResource(outputResource, batches);
            if (animationSequence.Length > 0)
                building.modelAnimator.OrNull()?.Play(animationSequence, at: 0);
            Stock.ConsumeResource(inputResource.resource, batches * inputResource.amount);
        }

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

    public sealed class CraftInput
    {
        public ResourceManager.Type resource;

        /// <summary>Input units needed per unit of output.</summary>
        public int amount;
    }
}
