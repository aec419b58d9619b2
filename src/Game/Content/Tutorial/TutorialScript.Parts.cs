using Kind = FTUEManager.FTUEEvent.varType;
using Step = FTUEManager.FTUEEvent;

namespace Driftrow.Content.Tutorial;

// Helper methods for building the steps.
internal static partial class TutorialScript
{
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
            FTUEManager.OverridePointerLocation(bird.Transform);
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
