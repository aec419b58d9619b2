using static ResourceManager.Type;
using Kind = FTUEManager.FTUEEvent.varType;
using Step = FTUEManager.FTUEEvent;

namespace Driftrow.Content.Tutorial;

/// <summary>The steps of the tutorial, in their order.</summary>
internal static class TutorialScript
{
    /// <summary>The name of the first step that needs a hut's menu.</summary>
    public const string FirstMenuStep = "upgrade";

    /// <summary>The target's offset for a hut's door. It is below the ground, because the arrow floats high above its target.</summary>
    public static readonly Vector3 DoorOffset = new(0, -0.9f, -1.35f);

    private static readonly Vector3 treeTopOffset = new(0, 1.1f, 0);

    /// <summary>The target's offset for the loot animal, whose sign would otherwise cover the arrow.</summary>
    private static readonly Vector3 birdSignOffset = new(0, 2, 0);

    /// <summary>Creates the steps for the active raft.</summary>
    public static IEnumerable<Step> CreateSteps()
    {
        var wood = RouteOf(WOOD);
        var barn = Find<WarehouseBuilding>(static hut => hut.collections.Exists(static c => c.isOnBoardingHelper));
        var nextStop = new SceneObject("Next Stop").Add<NextStopTarget>(target => target.Route = wood);
        var hasSmallBag = Player.instance!.inventory is { maximumInventorySize: > 0 and < NextStopTarget.FullLoad };

        yield return CreateStep(
            "harvest",
            "Drag or use the arrow keys to walk to the tree!",
            wood.Source,
            Kind.SCENEEVENT,
            SourceOf(WOOD),
            nameof(ProductionBuilding.onHarvest)
        );
        yield return CreateStep(
            "carry",
            hasSmallBag ? "Nice chopping! Fill your bag with logs." : "Nice chopping! Gather ten logs.",
            wood.Source,
            Kind.BOOL_TRUE,
            nextStop,
            nameof(nextStop.HasGatheredLoad)
        );
        yield return CreateStep("sell", "Now sell them at the market!", wood.Market, Kind.MONEY_GREATER_THAN);
        yield return CreatePurchaseStep("buy", "Stand on the gold mark to buy a new tile!", nextStop, 1);
        yield return CreateStep("raft", "Your raft is growing! Every tile helps you earn more.", null, Kind.NONE)
            .With(static s =>
            {
                s.eventStartDelay = 1;
                s.pauseGame = true;
                s.timeToPauseFor = 3;
            });
        yield return CreateStep(
                "loot",
                "A golden bird! Catch it for a gift.",
                null,
                Kind.BOOL_FALSE,
                LootAnimalManager.instance,
                nameof(LootAnimalManager.isActive)
            )
            .With(static s => s.onOnboardingEventStart.AddPersistent(SpawnLootAnimal));
        yield return CreateStep(
                FirstMenuStep,
                "Upgrade your wood at the market to earn more!",
                nextStop.Transform,
                Kind.NUM_GREATER_THAN,
                nextStop,
                nameof(nextStop.PriceLevel)
            )
            .With(s =>
            {
                ShowHandDuringStep(s, UISaleShopScreen.instance);
                s.onOnboardingEventStart.AddPersistent(() => nextStop.WantedUpgrade = ResourceManager.GetData(WOOD)?.upgrade);
                s.onOnboardingEventComplete.AddPersistent(() => nextStop.WantedUpgrade = null);
            });
        yield return CreatePurchaseStep("pond", "Fish are worth more. Buy the pond!", nextStop, 2);
        yield return CreatePurchaseStep("fish market", "Sell wood, then buy the fish market!", nextStop, 3);
        yield return CreatePurchaseStep("barn", "Sell fish, then buy a barn for helpers!", nextStop, 4)
            .With(s => s.onOnboardingEventStart.AddPersistent(() => nextStop.Route = RouteOf(FISH)));
        yield return CreateStep(
                "helper",
                "Wally wants to help. Hire him for free!",
                CreateTarget(barn, DoorOffset),
                Kind.BOOL_TRUE,
                barn,
                nameof(barn.isHelperOnboardingComplete)
            )
            .With(static s => ShowHandDuringStep(s, UIWarehouseScreen.instance));
        yield return CreateStep("welcome", "", null, Kind.BOOL_FALSE, UIUnlockScreen.instance, nameof(UIUnlockScreen.isVisible));
        yield return CreateStep(
                "shark",
                "A shark! Stand beside it to fight.",
                null,
                Kind.BOOL_FALSE,
                SharkAttackManager.instance,
                nameof(SharkAttackManager.isAttacking)
            )
            .With(static s =>
            {
                s.eventStartDelay = 3;
                s.onOnboardingEventStart.AddPersistent(SpawnShark);
            });
        yield return CreateStep("end", "Wally fills the barn for you, captain! Click to continue.", null, Kind.SCREEN_TAP)
            .With(static s => s.eventStartDelay = 1);
    }

    /// <param name="name">The step's name in the log.</param>
    /// <param name="text">The instruction, at most twelve words long.</param>
    /// <param name="target">Where the pointers point.</param>
    /// <param name="completion">The kind of condition that completes the step.</param>
    /// <param name="owner">The component that has the watched member.</param>
    /// <param name="member">The name of the watched event, number or boolean.</param>
    /// <param name="threshold">The threshold that the watched number, or the money, must exceed.</param>
    private static Step CreateStep(
        string name,
        string text,
        Transform? target,
        Kind completion,
        Component? owner = null,
        string member = "",
        int threshold = 0
    ) =>
        new()
        {
            eventName = name,
            UiInstruction = text,
            pointerlocation = target,
            onBoardingStartCondition = Kind.NONE,
            callbackType = completion,
            scriptToCheck = owner,
            varToTrack = member,
            varToTrackNum = member,
            numberCondition = threshold,
        };

    /// <summary>Creates a step for buying a tile. While money is short, it points to the source and the market instead.</summary>
    private static Step CreatePurchaseStep(string name, string text, NextStopTarget nextStop, int order)
    {
        var tile = BaseWorldSegment.objects.First(tile => tile.unlockID == order);
        var step = CreateStep(name, text, nextStop.Transform, Kind.BOOL_TRUE, tile, nameof(tile.isOwned));
        step.onOnboardingEventStart.AddPersistent(() => nextStop.Goal = tile);
        return step;
    }

    private static void SpawnLootAnimal()
    {
        LootAnimalManager.instance?.MakeLootAnimal(isOnBoarding: true);
        if (LootAnimalManager.instance?.lootAnimal.OrNull() is { } bird)
            FTUEManager.OverridePointerLocation(CreateTarget(bird.Transform, birdSignOffset));
    }

    /// <summary>
    /// Starts a shark attack. Starting tiles are normally immune, so that is lifted briefly: a new player has no other tile to attack.
    /// </summary>
    private static void SpawnShark()
    {
        var immune = BaseWorldSegment.objects.FindAll(static tile =>
            tile is { isOwned: true, sharkIgnoreOverride: true, hasBuilding: false }
        );
        immune.ForEach(static tile => tile.sharkIgnoreOverride = false);
        SharkAttackManager.instance?.MakeSharkAttack();
        immune.ForEach(static tile => tile.sharkIgnoreOverride = true);
    }

    /// <summary>Shows the pointing hand on a menu's first row while the step is active.</summary>
    private static void ShowHandDuringStep(Step step, UIHutScreen? menu)
    {
        step.onOnboardingEventStart.AddPersistent(() => menu?.ToggleHelp(0));
        step.onOnboardingEventComplete.AddPersistent(() => menu?.ToggleHelp(0));
    }

    private static TradeRoute RouteOf(ResourceManager.Type goods) =>
        new(
            goods,
            CreateTarget(SourceOf(goods), treeTopOffset),
            CreateTarget(Find<SaleBuilding>(hut => hut.acceptedResources.Contains(goods)), DoorOffset)
        );

    private static ProductionBuilding SourceOf(ResourceManager.Type goods) =>
        Find<ProductionBuilding>(source => source.resourceType == goods);

    private static Transform CreateTarget(Component parent, Vector3 offset) =>
        new SceneObject("Spot", parent.Transform) { Transform = { LocalPosition = offset } }.Transform;

    private static T Find<T>(Predicate<T> match)
        where T : Building =>
        BaseWorldSegment
            .objects.SelectMany(static tile => tile.GetAllInChildren<T>(includeInactive: true))
            .First(building => match(building));
}
