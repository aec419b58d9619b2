using static ResourceManager.Type;
using Kind = FTUEManager.FTUEEvent.varType;
using Step = FTUEManager.FTUEEvent;

namespace Driftrow.Content.Tutorial;

/// <summary>The steps of the tutorial, in their order.</summary>
internal static partial class TutorialScript
{
    /// <summary>The name of the first step that needs a hut's menu.</summary>
    public const string FirstMenu = "upgrade";

    /// <summary>The target's offset for a hut's door. It is below the ground, because the arrow floats high above its target.</summary>
    private static readonly Vector3 door = new(0, -0.9f, -1.35f);

    private static readonly Vector3 crown = new(0, 1.1f, 0);

    /// <summary>Creates the steps for the active raft.</summary>
    public static IEnumerable<Step> Write()
    {
        var wood = TradeOf(WOOD);
        var barn = Find<WarehouseBuilding>(static hut => hut.collections.Exists(static c => c.isOnBoardingHelper));
        var errand = new SceneObject("Errand").Add<NextStopTarget>(e => e.Trade = wood);

        yield return Lesson(
            "harvest",
            "Drag or use the arrow keys to walk to the tree!",
            wood.Source,
            Kind.SCENEEVENT,
            SourceOf(WOOD),
            nameof(ProductionBuilding.onHarvest)
        );
        yield return Lesson(
            "carry",
            "Nice chopping! Gather ten logs.",
            wood.Source,
            Kind.NUM_GREATER_THAN,
            errand,
            nameof(errand.Gathered),
            NextStopTarget.Load - 1
        );
        yield return Lesson("sell", "Now sell them at the market!", wood.Market, Kind.MONEY_GREATER_THAN);
        yield return Purchase("buy", "Stand on the gold mark to buy a new tile!", errand, 1);
        yield return Lesson("raft", "Your raft is growing! Every tile helps you earn more.", null, Kind.NONE)
            .With(static s =>
            {
                s.eventStartDelay = 1;
                s.pauseGame = true;
                s.timeToPauseFor = 3;
            });
        yield return Lesson(
                "loot",
                "A golden bird! Catch it for a gift.",
                null,
                Kind.BOOL_FALSE,
                LootAnimalManager.instance,
                nameof(LootAnimalManager.isActive)
            )
            .With(static s =>
            {
                s.pointerlocationUI = UILootScreen.instance?.Collect;
                s.onOnboardingEventStart.AddPersistent(CallBird);
            });
        yield return Lesson(
                FirstMenu,
                "Upgrade your wood at the market to earn more!",
                wood.Market,
                Kind.NUM_GREATER_THAN,
                errand,
                nameof(errand.PriceLevel)
            )
            .With(static s => Help(s, UISaleShopScreen.instance));
        yield return Purchase("pond", "Fish are worth more. Buy the pond!", errand, 2);
        yield return Purchase("fish market", "Sell wood, then buy the fish market!", errand, 3);
        yield return Purchase("barn", "Sell fish, then buy a barn for helpers!", errand, 4)
            .With(s => s.onOnboardingEventStart.AddPersistent(() => errand.Trade = TradeOf(FISH)));
        yield return Lesson(
                "helper",
                "Wally wants to help. Hire him for free!",
                Spot(barn, door),
                Kind.BOOL_TRUE,
                barn,
                nameof(barn.isHelperOnboardingComplete)
            )
            .With(static s => Help(s, UIWarehouseScreen.instance));
        yield return Lesson("welcome", "", null, Kind.BOOL_FALSE, UIUnlockScreen.instance, nameof(UIUnlockScreen.isVisible));
        yield return Lesson(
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
                s.onOnboardingEventStart.AddPersistent(CallShark);
            });
        yield return Lesson("end", "Wally fills the barn for you, captain! Click to continue.", null, Kind.SCREEN_TAP)
            .With(static s => s.eventStartDelay = 1);
    }
}
