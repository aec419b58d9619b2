/*
 * Opens saved games, lets treasure chests appear and checks where they land. Start loads a save
 * and runs it for a moment, and Spawn presses the game's own test button and finds the new chest.
 * The first test moves the player round the raft and keeps each chest clear of ways, zones and pay
 * marks. The second asks for more chests than there are good spots. Both read static game state,
 * so Start must come first.
 */
using System.Numerics;
using Driftrow.Content.World;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Physics;
using Driftrow.Engine.Walking;
using Driftrow.Playtest;
using KyrraSDK;
using KyrraSDK.DEV;

namespace Driftrow.Tests.Content;

public sealed class ChestPlacementTests
{
    /// <summary>
    /// One unit from a tile's middle on both axes, which gives four places to stand on each tile.
    /// </summary>
    private static readonly Vector3[] corners = [new(-1, 0, -1), new(1, 0, -1), new(-1, 0, 1), new(1, 0, 1)];

    /// <summary>
    /// Read anew from the game's static list at each use, so it is only of use once a game has
    /// started.
    /// </summary>
    private static List<Vector3> Middles =>
        [.. from tile in BaseWorldSegment.objects where tile.state == BaseWorldSegment.State.ACTIVE select tile.Transform.Position];

    [Theory]
    [InlineData(SavedGame.Empty, true)]
    [InlineData(SavedGame.TenMinutes, true)]
    [InlineData(SavedGame.OneHour, false)]
    [InlineData(SavedGame.SixHours, false)]
    public void Wherever_the_player_stands_a_chest_appears_out_of_the_way(string save, bool hasRoomBesideDiagonals)
    {
        using var app = Start(save);
        // Each pair of these comes up in both orders below, so shares up to 0.5 cover a whole way,
        // and a tile paired with itself gives its own middle.
        var middles = Middles;
        var places = middles.SelectMany(static middle => corners.Select(corner => middle + corner)).ToList();
        var zones = Scenes
            .FindAll<Collider>()
            .FindAll(static c => c.Get<PlayerZone>() != null || (c.IsTrigger && c.GetInParents<Building>() != null));
        // Points on the ways between neighbouring tiles.
        var ways = (
            from start in middles
            from end in middles
            where Vector3.Distance(start, end) < (hasRoomBesideDiagonals ? 6 : 5)
            from share in new[] { 0, 0.17f, 0.33f, 0.5f }
            select Vector3.Lerp(start, end, share)
        ).ToList();
        var stops = BaseWorldSegment.objects.SelectMany(PayMark.Of).Select(static mark => mark.Transform.Position);
        ways.AddRange(stops.Concat(zones.Select(static zone => zone.Transform.Position)));
        // Takes about 24 places spread over the raft: of 100, every fourth, which makes 25. It
        // needs at least 24 places, that is six active tiles, for a step of 1.
        foreach (var place in places.Where((_, index) => index % (places.Count / 24) == 0))
        {
            Player.instance!.Teleport(place);
            var chest = Spawn();
            var reach = chest.Get<BoxCollider>()!;
            Assert.True(WalkSurface.IsWalkable(chest.Transform.Position, 0.3f));
            // A way point closer to the chest's box than the player's radius would mean picking it
            // up in passing. The player's own place counts too.
            Assert.DoesNotContain(ways.Append(place), point => reach.GroundDistanceTo(point) < Player.instance.controller.Radius);
            Assert.DoesNotContain(zones, zone => zone.GroundDistanceTo(chest.Transform.Position) < 1.5f);
            // Removed at once, so that the next place is tried without this chest.
            Scenes.DestroyNow(chest.Object);
        }
    }

    [Fact]
    public void A_raft_without_a_good_spot_still_gets_every_chest()
    {
        using var app = Start(SavedGame.Empty);
        // ToList makes all ten appear now, before the app runs on.
        var chests = Enumerable.Range(0, 10).Select(static _ => Spawn()).ToList();
        app.Run(1);
        Assert.Equal(10, chests.DistinctBy(static chest => chest.Transform.Position).Count());
        Assert.DoesNotContain(chests, static chest => chest.collected);
    }

    private static HeadlessApp Start(string save)
    {
        var options = AppOptions.Unattended with { Prepare = static _ => Engine.Storage.Preferences.SetInt("_game_sessionCount", 2) };
        var app = SavedGame.Load(save).Open().StartGame(options);
        app.Run(3);
        return app;
    }

    private static BaseTreasureCollect Spawn()
    {
        var before = Scenes.FindAll<BaseTreasureCollect>();
        TreasureDevButtons.TestTreasureSpawn();
        // The new chest is the one that was not there before, and Single fails if there is none or
        // more than one.
        return Assert.Single(Scenes.FindAll<BaseTreasureCollect>().Except(before));
    }
}
