/*
 * Plays trips to the bonus island in the full game, started from a saved game of ten minutes.
 * SetUpLevel starts a trip, the gathering time leads to the end screen, and its "no thanks" button
 * leads back to the raft. The tests run the app for several seconds after such a call, as the
 * change of place takes time. They check what a trip pays, what rests on the raft meanwhile and
 * when the next trip is offered.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Input;
using Driftrow.Engine.Storage;
using Driftrow.Playtest;

namespace Driftrow.Tests.Island;

/// <summary>Trips of the real game.</summary>
public sealed class BonusIslandTests : IDisposable
{
    private readonly HeadlessApp app = SavedGame
        .Load(SavedGame.TenMinutes)
        .Open()
        .StartGame(AppOptions.Unattended with { Prepare = static _ => Preferences.SetInt("RatedApp", 1) });

    private static VIPIslandManager Trips => Scenes.FindFirst<VIPIslandManager>()!;

    /// <summary>
    /// Counts what the visitor on the island carries, which is apart from the money on the raft.
    /// </summary>
    private static int Coins => Trips.vipCharacter.inventory!.GetResource(ResourceManager.Type.COIN);

    private static ProductionBuilding Chest =>
        ProductionBuilding.objects.Find(static source => source.resourceType == ResourceManager.Type.COIN)!;

    public void Dispose() => app.Dispose();

    [Fact]
    public void Fish_leap_beside_the_island_but_never_from_its_sand()
    {
        const float Shore = 11.05f;
        // Long enough that the trip can't end during the 8 seconds of arrival and the 150 seconds
        // of watching.
        Trips.timeToGather = 1000;
        Trips.SetUpLevel();
        app.Run(8);
        Trips.vipCharacter.Transform.Position += new Vector3(9, 0, 6);

        var seen = 0;
        for (var look = 0; look < 300; look++)
        {
            app.Run(0.5);
            foreach (
                var fish in Scenes.FindAll<Transform>().Where(static item => item is { Parent: null, Object.Name: "FISH" or "BIGFISH" })
            )
            {
                // The island is taken as a square around its middle, so one axis beyond the shore
                // is enough: a fish at (12, 0, 3) is off the sand, one at (10, 0, 10) is not.
                var away = Vector3.Abs(fish.Position - Trips.vipLevel.Transform.Position);
                Assert.True(Math.Max(away.X, away.Z) > Shore, $"A fish leaps at {away} from the island's middle.");
                seen++;
            }
        }

        // Without a single fish the loop would have checked nothing and the test would pass for no
        // reason.
        Assert.True(seen > 0);
    }

    /// <summary>A new player empties three chests, after ten minutes on the first raft or with four new tiles on the second.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void An_early_trip_pays_for_a_good_part_of_a_tile_on_each_raft(int prestiges)
    {
        for (var i = 0; i < prestiges; i++)
            PrestigeManager.addPrestige();
        app.Run(1);
        foreach (var tile in BaseWorldSegment.objects.Where(static tile => !tile.isOwned && tile.unlockID <= 4))
            tile.SetState(BaseWorldSegment.State.ACTIVE, notInitialLoad: true);
        Trips.SetUpLevel();
        app.Run(1);
        // The same sum as on the end screen, for three full chests: at 10 coins a chest, 30 coins
        // pay three times the highest unlock value. The cheapest tile not yet owned is the
        // measure.
        var reward = ResourceManager.highestResourceUnlockValue * 3 * Chest.currentProduction / 10;
        var price = BaseWorldSegment.objects.Where(static tile => !tile.isOwned).Min(static tile => tile.unlockCost);
        Assert.InRange(reward / price, 0.35, 0.7);
    }

    [Fact]
    public void Two_trips_bring_what_was_gathered_and_the_raft_waits_meanwhile()
    {
        var raftPlace = Player.instance!.Transform.Position;
        var money = Currencies.money.amount;
        BaseWorldSegment.objects.ForEach(static tile => tile.sharkIgnoreOverride = false);
        SharkAttackManager.instance!.MakeSharkAttack();
        Assert.True(SharkAttackManager.instance.isAttacking);
        // The first trip gathers nothing and must pay nothing; the second empties a chest. That is
        // why the money at the end may grow by the last reward alone.
        for (var trip = 1; trip <= 2; trip++)
        {
            Trips.SetUpLevel();
            Assert.False(SharkAttackManager.instance.isAttacking);
            app.Run(8);
            Assert.True(VIPIslandManager.isPlaying);
            Assert.False(
                SharkAttackManager.instance.canSpawn || LootAnimalManager.instance!.canSpawnLoop || WorldManager.instance!.canDoTidalWave
            );
            if (trip == 2)
                Gather();
            app.Run(Trips.timeToGather);
            Assert.True(Trips.setReward);
            Assert.Equal(ResourceManager.highestResourceUnlockValue * Coins / 10, UIVipLevelEnd.rewardAmount);
            Assert.Equal(trip == 2, Coins > 0);
            UIVipLevelEnd.instance!.OnClickNoThanks();
            app.Run(6);
            Assert.False(VIPIslandManager.isPlaying || Trips.vipLevel.ActiveSelf || Trips.transitionScreen.ActiveSelf);
        }

        Assert.Equal(money + UIVipLevelEnd.rewardAmount, Currencies.money.amount);
        Assert.Equal(raftPlace, Player.instance.Transform.Position);
        // Being back on the old spot isn't enough: the keys must move the raft's player again.
        app.KeyDown(Key.Left);
        app.Run(0.5);
        Assert.NotEqual(raftPlace, Player.instance.Transform.Position);
    }

    [Fact]
    public void A_trip_pauses_the_rafts_offers_and_trips_are_offered_again_afterwards()
    {
        Assert.Contains("[wave]", app.ScreenText);
        LootAnimalManager.instance!.MakeLootAnimal(false);
        Trips.SetUpLevel();
        app.Run(8);
        Assert.DoesNotContain("[wave]", app.ScreenText);
        Assert.False(LootAnimalManager.instance.isActive || TimedUpgradeManager.instance!.uiOffersPanel!.ActiveSelf);

        // The end screen stays open for longer than an offer takes to come.
        app.Run(Trips.timeToGather + 300);
        UIVipLevelEnd.instance!.OnClickNoThanks();
        app.Run(6);
        Assert.Contains("[wave]", app.ScreenText);
        // Trips must be offered again within 300 seconds of the return, so the long stay hasn't
        // ended the cycle.
        Assert.True(app.RunUntil(static () => UIVIPOffer.instance!.isVisible, 300));
    }

    [Fact]
    public void An_offer_that_falls_due_during_a_sale_comes_after_it_but_not_at_once()
    {
        LootAnimalManager.instance!.canSpawnLoop = false;
        // Opens the sale, which then stays up for 300 seconds and holds back the offer that falls
        // due.
        Scenes.FindFirst<SaleBuilding>()!.segment!.onClick.Invoke();
        app.Run(300);
        Assert.False(UIVIPOffer.instance!.isVisible);
        UISaleShopScreen.instance!.Hide();
        app.Run(3);
        // Three seconds after the sale closes is still too early, six is enough.
        Assert.False(UIVIPOffer.instance.isVisible);
        app.Run(3);
        Assert.True(UIVIPOffer.instance.isVisible);

        // The next one doesn't come as soon as this one is answered, however long that took.
        app.Run(Trips.waitTime - 4);
        UIVIPOffer.instance.Hide();
        // This goes 6 seconds past a full wait since the offer appeared. That none is up shows the
        // wait isn't counted from its appearance.
        app.Run(10);
        Assert.False(UIVIPOffer.instance.isVisible);
    }

    /// <summary>Walks to the chest ahead.</summary>
    private void Gather()
    {
        var visitor = Trips.vipCharacter.Transform;
        var start = Trips.vipCharacterStartPos;
        // Read before the walk, so that the visitor's coins are compared with what the chest held
        // at the start, whatever emptying does to it.
        var coins = Chest.currentProduction;
        app.KeyDown(Key.Up);
        app.RunUntil(() => visitor.Position.Z > start.Z + 5.1f, 5);
        app.KeyUp(Key.Up);
        Assert.True(app.RunUntil(() => Coins == coins, 6));
        // The same keys steer the visitor here, so the player left on the raft must not have
        // picked up any speed.
        Assert.Equal(new Vector3(0, 0, 0), Player.instance!.controller.Velocity);
    }
}
