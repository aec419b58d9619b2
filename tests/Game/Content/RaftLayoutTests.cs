/*
 * Checks the layout of the three rafts by geometry and by walking: where tiles are paid, where
 * visitors talk, and what stands where. Tests begin with Start, which picks the raft by its
 * prestige number and switches off sharks, loot animals and the VIP island. Those that need a
 * complete raft then call OwnAll, while the payment tests leave tiles unowned. Positions are
 * turned into tiles by TileAt, which looks for the nearest centre. The world lies in static lists,
 * so each test has its own app and disposes of it.
 */
using System.Numerics;
using Driftrow.Content.World;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Input;
using Driftrow.Engine.Physics;
using Driftrow.Engine.Storage;
using Driftrow.Engine.Ui;
using State = BaseWorldSegment.State;

namespace Driftrow.Tests.Content;

/// <summary>Where the player pays, works and talks, on each raft of the real game.</summary>
public sealed class RaftLayoutTests : IDisposable
{
    /// <summary>
    /// Distance between the centres of two tiles side by side; diagonal ones are about 5.66 apart.
    /// </summary>
    private const float Pitch = 4;

    /// <summary>
    /// Pairs each arrow key with the way it should take the player across the world, once the
    /// camera has caught up.
    /// </summary>
    private static readonly (Key Key, Vector3 Direction)[] directions =
    [
        (Key.Right, Vector3.UnitX),
        (Key.Left, -Vector3.UnitX),
        (Key.Up, Vector3.UnitZ),
        (Key.Down, -Vector3.UnitZ),
    ];

    private readonly HeadlessApp app = new();

    public static TheoryData<int> Rafts => [0, 1, 2];

    private static List<BaseWorldSegment> Tiles => BaseWorldSegment.objects;

    public void Dispose() => app.Dispose();

    [Theory]
    [MemberData(nameof(Rafts))]
    public void A_player_who_touches_a_side_trigger_touches_no_other_zone(int prestige)
    {
        Start(prestige);
        OwnAll();
        // Broken models are inactive on an intact raft, so they are asked for explicitly: their
        // triggers count as soon as a tile breaks. Quest items to collect are left out.
        var zones = Tiles
            .SelectMany(static tile =>
                tile.activeModel.GetAllInChildren<Collider>().Concat(tile.brokenModel.GetAllInChildren<Collider>(includeInactive: true))
            )
            .Where(static zone => zone.IsTrigger && zone.Get<QuestCollectItem>() == null)
            .ToList();
        var sides = Tiles.SelectMany(SideTriggers).ToList();
        // Compares each side trigger with the zones of other tiles and with other side triggers.
        // Two side triggers are not compared where either lies on the deck of the other's tile, as
        // with neighbours facing each other across an edge. The player touches two zones at once
        // if both are within his radius, so a gap below twice the radius counts as an overlap.
        var overlaps = (
            from side in sides
            let owner = side.GetInParents<BaseWorldSegment>()!
            from other in zones.Concat(
                sides.Where(other => DeckOf(other) != owner && DeckOf(side) != other.GetInParents<BaseWorldSegment>())
            )
            where other.GetInParents<BaseWorldSegment>() != owner && Vector3.Distance(other.Bounds.Center, side.Bounds.Center) < Pitch
            where Outline(side.Bounds).Any(point => other.GroundDistanceTo(point) < 2 * Sailor.Radius)
            select $"{owner.id} {side.Object.Name} and {other.GetInParents<BaseWorldSegment>()!.id} {other.Object.Name}"
        ).ToList();
        // There must be more side triggers than tiles, so a search that finds none cannot pass as
        // free of overlaps.
        Assert.True(sides.Count > Tiles.Count && overlaps.Count == 0, string.Join('\n', overlaps));
    }

    [Theory]
    [MemberData(nameof(Rafts))]
    public void Each_tile_is_paid_exactly_on_a_mark_in_its_turn(int prestige)
    {
        Start(prestige);
        // Goes by unlockID and skips what is owned when its turn comes, including tiles that came
        // along with an earlier one.
        foreach (var tile in Tiles.OrderBy(static tile => tile.unlockID).ToList())
        {
            if (tile.isOwned)
                continue;
            var marks = PayMark.Of(tile).ToList();
            Assert.True(marks.Count > 0, $"Tile {tile.unlockID} has no mark.");
            // With twice the price, exactly the price must be left: for 50 the player gets 100,
            // pays 50 and keeps 50. Paying too much or twice would show.
            Currencies.money.Set(2.0 * tile.unlockCost);
            // The remainder spreads the tests over the marks: tile 7 with three marks is paid on
            // the one with index 1.
            Player.instance!.Teleport(marks[tile.unlockID % marks.Count].Transform.Position);
            Assert.True(app.RunUntil(() => tile.isOwned, 2.5), $"Tile {tile.unlockID} was not paid.");
            Assert.Equal((tile.unlockCost, tile.unlockCost), (tile.currentPaid, Currencies.money.amount));
            // Tiles unlocked along with this one get half a second each: two of them make 1.6
            // seconds.
            app.Run(0.6 + (0.5 * tile.alsoUnlocks.Count));
        }
    }

    [Theory]
    [MemberData(nameof(Rafts))]
    public void A_visitors_ring_is_reached_straight_from_each_side_and_can_be_crossed_without_a_talk(int prestige)
    {
        Start(prestige);
        OwnAll();
        foreach (var visitor in Scenes.FindAll<QuestCharacter>())
        {
            var ring = visitor.interactionPoint.Transform.Position;
            foreach (var (key, direction) in directions)
            {
                var isReached = false;
                // Starts 1.4 before the ring, and the walk is over 1.1 beyond it, so the player
                // crosses it completely.
                Player.instance!.Teleport(ring - (direction * 1.4f));

                // Keys steer as the camera looks, and it has to catch up.
                app.Run(1);
                app.KeyDown(key);
                // The left side runs at each check and remembers that the ring was once closer
                // than 0.3, even when the player is past it. Without that memory the end of the
                // walk would tell nothing about the ring.
                app.RunUntil(
                    () =>
                        (isReached |= Vector3.Distance(Player.instance.Transform.Position with { Y = 0 }, ring) < 0.3f)
                        && HasPassed(ring, direction),
                    1
                );
                app.KeyUp(key);
                app.Step();
                Assert.True(isReached && !Player.instance.isFrozen, $"{visitor.quest.id}, walking {key}");
            }
        }
    }

    [Theory]
    [MemberData(nameof(Rafts))]
    public void The_bar_is_a_dead_end_and_golden_tools_reach_the_last_tiers_but_no_field_or_minigame(int prestige)
    {
        Start(prestige);
        OwnAll();
        var bar = Scenes.FindFirst<SpeedyBarBuilding>()!.segment!;
        // Above 1 leaves out the bar's own tile, and up to 4.1 takes in the four direct neighbours
        // but no diagonal ones. Exactly one of them may be without a hut, and that is the only way
        // in.
        Assert.Single(
            Tiles,
            tile =>
                tile.GetInChildren<Hut>() == null
                && Vector3.Distance(tile.Transform.Position, bar.Transform.Position) is > 1 and < Pitch + 0.1f
        );

        foreach (var quest in Scenes.FindAll<Quest>())
        {
            // Set before the event is raised, so its listeners find the target already reached.
            quest.progress = quest.progressTargetValue;
            quest.onStartCompleted.Invoke();
        }

        var offered = new HashSet<ResourceManager.Type>();
        foreach (var spawner in Scenes.FindAll<GoldenToolSpawner>())
        {
            spawner.SpawnTool();
            // The list is static and shared by the spawners, and destroying a tool may change it,
            // so a copy is walked. Clearing the tools and waiting two steps keeps them out of the
            // next spawner's turn.
            foreach (var spawned in GoldenToolSpawner.spawnedTools.ToList())
            {
                offered.Add(spawned.building.resourceType);
                Assert.Null(TileAt(spawned.tool.Transform.Position).GetInChildren<TriggerMinigameMenu>());
                spawned.tool.DestroyThis();
            }

            app.Step(2);
        }

        // What is picked from the ground is never doubled.
        Assert.DoesNotContain(Scenes.FindAll<GatheringProducer>(), ground => offered.Contains(ground.resourceType));
        Assert.InRange(offered.Count, 14, 17);
        // The first set is what is required; offered may hold more.
        Assert.Superset(new HashSet<ResourceManager.Type> { ResourceManager.Type.EAGLEEGG, ResourceManager.Type.PEARL }, offered);
    }

    [Fact]
    public void A_player_who_repaired_a_tile_beside_its_crates_stays_on_it()
    {
        Start(0);
        OwnAll();
        var tile = Tiles.Single(static tile => tile.unlockID == 5);
        tile.SetState(State.BROKEN, notInitialLoad: true);
        app.Step(2);
        // Off the centre, towards a corner, and placed while the tile is broken, so the intact
        // model comes back around the player.
        Player.instance!.Teleport(tile.Transform.Position + new Vector3(-0.6f, 0, 0.6f));
        app.Step(3);
        tile.SetState(State.ACTIVE, notInitialLoad: true);
        app.Run(1);
        // The nearest tile must still be the same and the height still zero, so he was neither
        // pushed to a neighbour nor lifted onto something.
        Assert.Equal(tile, TileAt(Player.instance.Transform.Position));
        Assert.InRange(Player.instance.Transform.Position.Y, -0.01f, 0.01f);
    }

    [Fact]
    public void A_price_is_still_shown_after_the_tile_it_is_paid_from_was_broken_and_repaired()
    {
        Start(0);
        var pond = Tiles.Single(static tile => tile.unlockID == 2);
        // The tile that carries the pond's mark, not the pond itself. Single also demands that
        // there is just one mark.
        var deck = TileAt(PayMark.Of(pond).Single().Transform.Position);
        deck.SetState(State.BROKEN, notInitialLoad: true);
        BaseWorldSegment.onWorldChanged.Invoke();
        app.Step(2);
        deck.SetState(State.ACTIVE, notInitialLoad: true);
        app.Step(2);
        Assert.True(pond.uiUnlockMoney.Get<Canvas>()!.Enabled);
    }

    [Fact]
    public void Walking_right_from_the_first_market_pays_for_the_pond()
    {
        Start(0);
        Tiles.Single(static tile => tile.unlockID == 1).SetState(State.ACTIVE, notInitialLoad: false);
        BaseWorldSegment.onWorldChanged.Invoke();
        Player.instance!.Teleport(Scenes.FindFirst<TriggerBuildingMenu>()!.Transform.Position);
        app.Run(0.4);
        Currencies.money.Set(100);
        app.KeyDown(Key.Right);
        app.Run(2);
        app.KeyUp(Key.Right);
        // Payment may finish after the key is released, while the player stands where two seconds
        // of walking took him.
        Assert.True(app.RunUntil(() => Tiles.Single(static tile => tile.unlockID == 2).isOwned, 3));
    }

    /// <summary>
    /// Measures only the way along the direction, so drifting sideways does not count as passing.
    /// </summary>
    private static bool HasPassed(Vector3 ring, Vector3 direction) =>
        Vector3.Dot(Player.instance!.Transform.Position - ring, direction) > 1.1f;

    /// <summary>
    /// Sides that are switched off have no trigger to touch and are left out.
    /// </summary>
    private static IEnumerable<Collider> SideTriggers(BaseWorldSegment tile) =>
        new[] { tile.triggers.left, tile.triggers.right, tile.triggers.top, tile.triggers.bottom }
            .Where(static side => side.IsActive)
            .Select(static side => side.Get<Collider>()!);

    /// <summary>
    /// A side trigger may lie on a neighbour, so this can be another tile than the one it belongs
    /// to.
    /// </summary>
    private static BaseWorldSegment DeckOf(Collider side) => TileAt(side.Bounds.Center);

    /// <summary>
    /// There is no limit to the distance: a point over open water still gets the closest tile.
    /// </summary>
    private static BaseWorldSegment TileAt(Vector3 point) => Tiles.MinBy(tile => Vector3.DistanceSquared(tile.Transform.Position, point))!;

    /// <summary>
    /// Of a grid of 9 by 9 points only the 32 on the border remain, at the height of the box's
    /// bottom. x = 8 and z = 4 is the middle of the side with the largest X.
    /// </summary>
    private static IEnumerable<Vector3> Outline(Box box) =>
        from x in Enumerable.Range(0, 9)
        from z in Enumerable.Range(0, 9)
        where x % 8 == 0 || z % 8 == 0
        select box.Min + (box.Size * new Vector3(x, 0, z) / 8);

    private void Start(int prestige)
    {
        void Prepare()
        {
            Preferences.SetInt("Prestige", prestige);
            Preferences.SetInt("_game_sessionCount", 2);
        }

        app.StartGame(AppOptions.Unattended with { Prepare = _ => Prepare() });
        app.Step(4);

        // Nothing else asks for the player's attention.
        SharkAttackManager.instance!.Enabled = false;
        LootAnimalManager.instance!.Enabled = false;
        Scenes.FindFirst<VIPIslandManager>()!.SetCanShow(false);
    }

    private void OwnAll()
    {
        // Walks over a copy in case a new state changes the list. The world change is announced
        // once at the end, and three steps pass before a test measures anything.
        foreach (var tile in Tiles.ToList())
            tile.SetState(State.ACTIVE, notInitialLoad: false);
        BaseWorldSegment.onWorldChanged.Invoke();
        app.Step(3);
    }
}
