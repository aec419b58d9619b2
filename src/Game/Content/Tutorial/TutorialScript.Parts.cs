using Kind = FTUEManager.FTUEEvent.varType;
using Step = FTUEManager.FTUEEvent;

namespace Driftrow.Content.Tutorial;

// What steps are made of.
internal static partial class TutorialScript
{
    /// <param name="name">For the log.</param>
    /// <param name="text">At most twelve words.</param>
    /// <param name="target">Where the pointers point.</param>
    /// <param name="completion">What ends the step.</param>
    /// <param name="owner">Has the member that tells of it.</param>
    /// <param name="member">An event, a number or a yes or no.</param>
    /// <param name="number">What the number, or the money, has to exceed.</param>
    private static Step Lesson(
        string name,
        string text,
        Transform? target,
        Kind completion,
        Component? owner = null,
        string member = "",
        int number = 0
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
            numberCondition = number,
        };

    /// <summary>Leads to a tile, by way of tree and market while the money does not suffice.</summary>
    private static Step Purchase(string name, string text, NextStopTarget errand, int order)
    {
        var tile = BaseWorldSegment.objects.First(tile => tile.unlockID == order);
        var step = Lesson(name, text, errand.Transform, Kind.BOOL_TRUE, tile, nameof(tile.isOwned));
        step.onOnboardingEventStart.AddPersistent(() => errand.Goal = tile);
        return step;
    }

    private static void CallBird()
    {
        LootAnimalManager.instance?.MakeLootAnimal(isOnBoarding: true);
        if (LootAnimalManager.instance?.lootAnimal.OrNull() is { } bird)
            FTUEManager.OverridePointerLocation(bird.Transform);
    }

    /// <summary>Sharks spare the tiles of the beginning, but a newcomer has no others that they could bite.</summary>
    private static void CallShark()
    {
        var spared = BaseWorldSegment.objects.FindAll(static tile =>
            tile is { isOwned: true, sharkIgnoreOverride: true, hasBuilding: false }
        );
        spared.ForEach(static tile => tile.sharkIgnoreOverride = false);
        SharkAttackManager.instance?.MakeSharkAttack();
        spared.ForEach(static tile => tile.sharkIgnoreOverride = true);
    }

    /// <summary>A hand points to the first row of a menu for as long as the step runs.</summary>
    private static void Help(Step step, UIHutScreen? menu)
    {
        step.onOnboardingEventStart.AddPersistent(() => menu?.ToggleHelp(0));
        step.onOnboardingEventComplete.AddPersistent(() => menu?.ToggleHelp(0));
    }

    private static TradeRoute TradeOf(ResourceManager.Type goods) =>
        new(goods, Spot(SourceOf(goods), crown), Spot(Find<SaleBuilding>(hut => hut.acceptedResources.Contains(goods)), door));

    private static ProductionBuilding SourceOf(ResourceManager.Type goods) =>
        Find<ProductionBuilding>(source => source.resourceType == goods);

    private static Transform Spot(Component thing, Vector3 place) =>
        new SceneObject("Spot", thing.Transform) { Transform = { LocalPosition = place } }.Transform;

    private static T Find<T>(Predicate<T> isIt)
        where T : Building =>
        BaseWorldSegment
            .objects.SelectMany(static tile => tile.GetAllInChildren<T>(includeInactive: true))
            .First(building => isIt(building));
}
