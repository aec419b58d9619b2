/*
 * Plays the game in rounds: pay for the next tile if the money is there, otherwise harvest and
 * sell, then collect a reward and spend on upgrades and helpers. Wayfarer does the walking, and
 * its GoTo tells whether the place was reached. The other methods read the world from static lists
 * and instances, so the constructor has to load the scene before any of them is used. Time is
 * counted on the game's clock, and errors logged on the way are gathered and checked at the end.
 */
using System.Globalization;
using System.Numerics;
using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Xunit.Abstractions;

namespace Driftrow.Tests.Content;

/// <summary>Somebody plays the real game from its beginning, on foot: harvests, sells, hires and buys tile after tile.</summary>
public sealed class LongPlayTests : IDisposable
{
    /// <summary>
    /// Steps on the ground: X is the world's x and Y is its z.
    /// </summary>
    private static readonly Vector2[] sides = [new(0, -1), new(-1, 0), new(1, 0), new(0, 1)];

    private readonly ITestOutputHelper output;
    private readonly HeadlessApp app = new();
    private readonly List<string> errors = [];
    private readonly Wayfarer feet;

    public LongPlayTests(ITestOutputHelper output)
    {
        this.output = output;
        // Subscribed before the scene is loaded, so errors from loading count too.
        app.Host.Log.Logged += (text, _, type) =>
        {
            if (type is LogType.Error or LogType.Exception) errors.Add(text);
        };
        FakeSdk.BeginLaunched();
        SceneCatalog.Register();
        Scenes.Load(GameScene.Path);
        app.Step(3);
        // Seeded after loading and the first steps, so the draws of the play itself start from the
        // same point in each run.
        Chance.Seed(1);
        feet = new Wayfarer(app);
    }

    private static Player Sailor => Player.instance!;

    /// <summary>
    /// Interpolated messages are built before the assertion is called, so this is read even when
    /// the check passes and needs a living player.
    /// </summary>
    private static string Whereabouts =>
        $"with the player at {Sailor.Transform.Position}, {Money} coins, busy with {Sailor.actions!.currentActionType}, {(Sailor.isFrozen ? "frozen" : "free")}, time scale {Clock.Scale}";

    private static double Money => Currencies.money.amount;

    /// <summary>
    /// The app is closed first, so an error logged while closing fails the test as well.
    /// </summary>
    public void Dispose()
    {
        app.Dispose();
        Assert.Empty(errors);
    }

    [Fact]
    public void A_player_on_foot_never_gets_stuck()
    {
        // Two hours take two minutes, so by default only the beginning is played.
        var minutes = double.Parse(Environment.GetEnvironmentVariable("DRIFTROW_MINUTES") ?? "15", CultureInfo.InvariantCulture);
        var lastProgress = Clock.Time;
        while (Clock.Time < minutes * 60)
        {
            // Counted before the round, so a tile gained anywhere in it resets the time without
            // progress.
            var tiles = BaseWorldSegment.numOwnedTiles;
            if (NextTile() is { } tile && Money >= tile.unlockCost) Buy(tile);
            else Work();
            // Gives the clock a second even if Buy or Work returned at once; the loop ends by that
            // clock.
            app.Run(1);
            if (UIQuestRewardScreen.instance is { isVisible: true } reward) reward.OnClickCollect();
            Shop();
            if (BaseWorldSegment.numOwnedTiles > tiles)
            {
                lastProgress = Clock.Time;
                output.WriteLine($"{Clock.Time / 60:0.0} min: {BaseWorldSegment.numOwnedTiles} tiles, {Currency.Format(Money)} coins, {Helper.helpers.Count} helpers");
            }

            Assert.True(Clock.Time - lastProgress < 900, $"nothing new for a quarter of an hour, at {Sailor.Transform.Position}");
        }

        // The lower limit grows by a tile every four minutes: 15 minutes ask for 6 + 3 = 9 tiles,
        // as 3.75 is cut to 3, and 120 ask for 36.
        Assert.InRange(BaseWorldSegment.numOwnedTiles, 6 + (int)(minutes * 0.25), 110);
    }

    /// <summary>The cheapest that is for sale.</summary>
    private static BaseWorldSegment? NextTile() => BaseWorldSegment.objects
        .Where(static tile => !tile.isOwned && tile.MeetsUnlockRequirements() && tile.CheckForNeighbouringUnlockedTile())
        .MinBy(static tile => tile.unlockID);

    private void Buy(BaseWorldSegment tile)
    {
        // Places come lazily, the four middles before the ends, and only those within 2 of an
        // owned tile's centre. For side (1, 0) and along 1.2 the place lies 2.75 along x and 1.2
        // along z from the centre of the tile.
        foreach (var place in PlacesBeside(tile))
        {
            // Arriving is not enough: the tile must be owned within 25 seconds, or the next place
            // is tried.
            if (feet.GoTo(place) && app.RunUntil(() => tile.isOwned, 25)) return;
        }

        // A shark may have been here and the repair have taken the money, or somebody holds the player for a talk.
        if (Sailor.isFrozen || Money < tile.unlockCost - tile.currentPaid || BaseWorldSegment.objects.Exists(static t => t.state == BaseWorldSegment.State.BROKEN)) return;
        Assert.Fail($"no way to pay for tile {tile.unlockID} at {tile.Transform.Position}, {Whereabouts}");
    }

    /// <summary>The middle of each side, and its ends for where something stands in the middle.</summary>
    private static IEnumerable<Vector3> PlacesBeside(BaseWorldSegment tile) =>
        from along in new[] { 0, 1.2f, -1.2f }
        from side in sides
        let place = tile.Transform.Position + new Vector3((side.X * 2.75f) + (side.Y * along), 0, (side.Y * 2.75f) + (side.X * along))
        where BaseWorldSegment.objects.Exists(t => t.isOwned && Vector3.Distance(t.Transform.Position, place) < 2)
        select place;

    /// <summary>Fills the back at the sources that pay best, and brings everything to the markets.</summary>
    private void Work()
    {
        // The coins still missing: a price of 100 with 30 in hand gives 70. With nothing for sale
        // the goal is not above zero, so the harvest is skipped and only the selling remains.
        var goal = (NextTile()?.unlockCost ?? 0) - Money;
        for (var i = 0; i < 8 && CarriedValue < goal; i++)
        {
            // The best source is chosen anew each time, because distance and stock change with
            // each harvest. At least one owned source with a market has to exist, as MaxBy gives
            // null for an empty list.
            Harvest(ProductionBuilding.objects.Where(static p => p.segment is { isOwned: true } && Market(p.resourceType) != null).MaxBy(Worth)!);
        }

        // Barns come before the markets, so whatever a visit adds to the back is already counted
        // when the markets are listed.
        foreach (var barn in WarehouseBuilding.objects.Where(static b => b.segment is { isOwned: true } && b.inventory.totalItems > 40)) Visit(barn);
        // The list is fixed before the first visit, since selling changes the contents. Distinct
        // keeps a market that takes several of the goods from being visited twice.
        foreach (var market in Sailor.inventory!.contents.Select(static item => Market(item.resource)).Distinct().ToList())
        {
            if (market != null) Visit(market);
        }
    }

    private static double CarriedValue => Sailor.inventory!.contents.Sum(static item => item.amount * (double)ResourceManager.GetData(item.resource)!.value);

    /// <summary>Coins for each second that a visit takes.</summary>
    private static double Worth(ProductionBuilding source)
    {
        // Taken as a straight line, so detours around water or huts are not counted.
        var way = Vector3.Distance(source.Transform.Position, Sailor.Transform.Position) / Sailor.speed;
        // Without a product the full production time is assumed, and five seconds more where
        // production is not allowed at the moment.
        var wait = source.hasProduct ? 0 : source.timeToMaxProduction + (source.allowProduction ? 0 : 5);
        var work = source is GatheringGround ? 4 : 8.5 / Sailor.GetHarvestSpeed(source.resourceType);
        // Ten pieces worth 3 each, with 2 seconds of way, no wait and 4 of work, give 30 / 6 = 5
        // coins a second.
        return source.maxProduction * ResourceManager.GetData(source.resourceType)!.value / (way + wait + work);
    }

    private void Harvest(ProductionBuilding source)
    {
        if (source is GatheringGround)
        {
            app.RunUntil(() => source.state == ProductionBuilding.State.HARVESTING, 20);
            // Walks over a copy, as picking may change the list, and looks at each crop again just
            // before going there, as it may be gone by then.
            foreach (var crop in source.harvestPoints.ToArray())
            {
                if (crop.IsAlive() && crop.Object.IsActive) feet.GoTo(crop.Position with { Y = 0 }, 0.5f, 1);
            }

            return;
        }

        var place = source.Transform.Position;
        // Any stops at the first side that can be reached. A frozen player is excused, because
        // somebody may be holding him for a talk.
        Assert.True(sides.Any(side => feet.GoTo(place + new Vector3(side.X * 1.25f, 0, side.Y * 1.25f), 0.25f, 2)) || Sailor.isFrozen, $"no way to {source.Object.Name} at {place} {Whereabouts}");
        app.RunUntil(() => source.state == ProductionBuilding.State.HARVESTING, 20);
        app.RunUntil(() => !source.hasProduct, 15);
    }

    private void Visit(Building hut)
    {
        var door = hut.GetInChildren<TriggerBuildingMenu>()!.Transform.Position;
        Assert.True(feet.GoTo(door) || Sailor.isFrozen, $"no way to {hut.Object.Name} at {door} {Whereabouts}");
        app.Run(1.5);
    }

    /// <summary>
    /// Tiles without a SaleBuilding become null and never match, so the result is null when no
    /// owned market takes the resource.
    /// </summary>
    private static SaleBuilding? Market(ResourceManager.Type resource) => BaseWorldSegment.objects
        .Where(static tile => tile.isOwned).Select(static tile => tile.building as SaleBuilding).FirstOrDefault(hut => hut?.acceptedResources.Contains(resource) == true);

    /// <summary>Buys what the menus of the huts offer, without their screens.</summary>
    private static void Shop()
    {
        // Sorted by value, so the index in this list tells the best two from the rest.
        var sold = ResourceManager.instance!.data.Where(static d => d.resourceUnlocked && Market(d.type) != null).OrderByDescending(static d => d.value).ToList();
        foreach (var data in sold)
        {
            // The best two are harvested all the time, the others now and then.
            var patience = sold.IndexOf(data) < 2 ? 360 : 60;
            // An upgrade worth 2 more per piece may cost up to 720 for the best two but only 120
            // for the others, and in both cases less than 70% of the money left at that moment.
            var price = data.upgrade.GetCost();
            if (price < Money * 0.7 && price < patience * data.valuePerUpgrade) Pay(price, () => data.upgrade.AddProgress(1));
        }

        foreach (var job in WarehouseBuilding.objects.Where(static b => b.segment is { isOwned: true }).SelectMany(static b => b.collections).ToList())
        {
            // Skips jobs that are done, cost over half the money, or concern a resource that is
            // still locked or has no data.
            if (job.isUnlocked || job.unlockPrice > Money * 0.5 || ResourceManager.GetData(job.resource) is not { resourceUnlocked: true }) continue;
            Pay(job.unlockPrice, () =>
            {
                job.isUnlocked = true;
                job.Save();
                job.AddHelper();
            });
        }
    }

    /// <summary>
    /// Takes the money without looking at the balance; the callers have already held the price
    /// below a share of it.
    /// </summary>
    private static void Pay(double price, Action buy)
    {
        Currencies.money.Add(-price);
        buy();
    }
}
