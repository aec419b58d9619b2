/*
 * Covers the life of a tile: paid for in parts, popping in, bringing others along, breaking, being
 * repaired and being reset. The player walks onto a spot and stands there while simulated time
 * passes, and money and state are then compared. Restart checks what was saved. It replaces the
 * whole world, so tiles must be looked up again afterwards.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Input;
using Driftrow.Engine.Physics;
using State = BaseWorldSegment.State;

namespace Driftrow.Tests.Island;

public sealed class RaftTests : RaftFixture
{
    [Fact]
    public void Chop_wood_carry_it_buy_a_tile_restart_and_all_is_still_there()
    {
        Walk(Key.Right, 0.65);
        App.Run(14);
        Assert.Equal(10, Wood);

        Currencies.money.Set(200);
        // The player stands at the tree on tile (2, 1), so walking up leads to the tile behind it.
        Walk(Key.Up, 1);
        App.Run(3);
        Assert.True(Tile(2, 2).isOwned);
        Assert.Equal(100, Currencies.money.amount);
        var place = Sailor.Transform.Position;

        Restart();
        Assert.Equal(10, Wood);
        Assert.Equal(100, Currencies.money.amount);
        Assert.True(Tile(2, 2).isOwned);
        Assert.Equal(place, Sailor.Transform.Position);
    }

    [Fact]
    public void A_tile_takes_tenths_of_its_price_and_opens_the_way()
    {
        var tile = Tile(1, 2);
        var below = Tile(1, 1);
        tile.costOverride = 95;
        Currencies.money.Set(200);
        Walk(Key.Up, 0.5);
        // The collider at the top edge blocks the way until the neighbour is bought.
        Assert.True(below.colliders.top.ActiveSelf);
        Assert.Equal(200, Currencies.money.amount);
        var steps = new List<double>();
        Currencies.money.onChanged.Add(() => steps.Add(Currencies.money.amount));
        App.Run(4);

        // A payment is a tenth of the price in whole coins, 95 / 10 giving 9. Ten payments make
        // 90, which is not enough, so an eleventh brings the total to 99 and the balance from 200
        // to 101.
        Assert.Equal(Enumerable.Range(1, 11).Select(step => 200.0 - (9 * step)), steps);
        Assert.Equal((99, State.ACTIVE, 1), (tile.currentPaid, tile.state, BaseWorldSegment.totalSegCreated));
        Assert.False(below.colliders.top.ActiveSelf);
        Walk(Key.Up, 1);
        Assert.True(Sailor.Transform.Position.Z > tile.Transform.Position.Z);
    }

    [Fact]
    public void A_bought_tile_is_first_drawn_when_it_pops_in()
    {
        var tile = Tile(1, 2);
        Currencies.money.Set(80);
        Walk(Key.Up, 0.5);
        var size = new SceneObject("Size").Add<DrawnSize>(s => s.Model = tile.activeModel.Transform);
        var obstacleSize = 0f;
        // Notes the model's scale at the moment the walkable surface is rebuilt, which must be
        // full size although the drawn model is still tiny.
        NavMeshManager.onRebuilt.Add(() => obstacleSize = tile.activeModel.Transform.LocalScale.X);
        // Stops at the first step in which the tile is owned, so size.Last is what that frame
        // drew.
        Assert.True(App.RunUntil(() => tile.isOwned, 5));
        Assert.InRange(size.Last, 0, 0.1f);
        // Helpers would walk through buildings if the walkable surface were built around smaller ones.
        Assert.Equal(1, obstacleSize);
    }

    [Fact]
    public void Little_money_is_taken_in_whole_coins_and_walking_pays_nothing()
    {
        Tile(1, 2).costOverride = 1000;
        Currencies.money.Set(103);
        // The key stays down for 3 s, and a player who keeps walking is not charged.
        App.KeyDown(Key.Up);
        App.Run(3);
        Assert.Equal(103, Currencies.money.amount);
        App.KeyUp(Key.Up);
        App.Run(3);
        // A tenth of 1000 is 100, so 103 coins can be used up only if a smaller payment is
        // allowed.
        Assert.Equal(0, Currencies.money.amount);
        Restart();
        // A part payment outlives the restart.
        Assert.Equal(103, Tile(1, 2).currentPaid);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Tiles_that_come_with_another_are_owned_from_the_purchase_on(bool quits)
    {
        Tile(1, 2).alsoUnlocks = [Tile(0, 2), Tile(2, 2), Tile(0, 0)];
        Currencies.money.Set(80);
        Walk(Key.Up, 0.5);
        Assert.True(App.RunUntil(() => Tile(1, 2).isOwned, 5));
        var changes = new List<double>();
        var begin = Clock.Realtime;
        // Added after the purchase, so the list holds just the tiles that follow, half a second
        // apart.
        BaseWorldSegment.onWorldChanged.Add(() => changes.Add(Math.Round(Clock.Realtime - begin, 1)));
        if (!quits)
        {
            App.Run(2);
            Assert.Equal([0.5, 1, 1.5], changes);
            Assert.Equal(4, BaseWorldSegment.totalSegCreated);
        }

        // When quits is true this comes before any of the extra tiles has popped in; they must
        // count as owned all the same.
        Restart();
        // Three tiles of the middle row, the bought one and its three companions make 7.
        Assert.Equal(7, BaseWorldSegment.numOwnedTiles);
    }

    [Fact]
    public void A_new_raft_takes_back_what_was_on_its_way()
    {
        Tile(1, 2).alsoUnlocks = [Tile(0, 2)];
        Currencies.money.Set(80);
        Walk(Key.Up, 0.5);
        App.RunUntil(() => Tile(1, 2).isOwned, 5);
        // The reset comes while tile (0, 2) is still on its way. It must not arrive later, nor
        // come back from the save.
        BaseWorldSegment.objects.ForEach(tile => tile.ResetSegment());
        App.Run(2);
        Assert.Equal(3, BaseWorldSegment.numOwnedTiles);
        Restart();
        Assert.Equal(3, BaseWorldSegment.numOwnedTiles);
    }

    [Fact]
    public void A_broken_tile_is_paid_for_and_hammered_whole()
    {
        var tile = Tile(0, 1);
        tile.costOverride = 1000;
        var heard = new List<string>();
        // Subscribed before the state changes, or the event would be missed.
        tile.onBroken.Add(() => heard.Add("broken"));
        tile.SetState(State.BROKEN, true);
        tile.Save();
        Currencies.money.Set(300);
        Walk(Key.Left, 0.7);
        Assert.Equal(0.4f, Sailor.speedModifier);
        App.Run(2);
        // The repair takes 250 of the 300, a quarter of the tile's price of 1000.
        Assert.Equal(50, Currencies.money.amount);
        Assert.Equal(["broken"], heard);

        // Quits between paying and the end of the hammering: the tile is still broken, but the
        // balance of 50 below shows that it is not charged again.
        Restart();
        tile = Tile(0, 1);
        Assert.Equal(State.BROKEN, tile.state);
        tile.onRepaired.Add(() => heard.Add("repaired"));
        App.Run(8);
        Assert.Equal(State.ACTIVE, tile.state);
        Assert.Equal((50, 1), (Currencies.money.amount, Sailor.speedModifier));
        Assert.Equal(["broken", "repaired"], heard);
    }

    [Fact]
    public void A_broken_tile_of_a_new_raft_can_be_worked_on_again()
    {
        var tile = Tile(2, 1);
        var tree = ProductionBuilding.objects[0];
        tile.SetState(State.BROKEN, true);
        // The tree stands on this tile, so breaking the tile also blocks work on the tree until
        // the reset.
        Assert.False(tree.action.useable);
        tile.ResetSegment();
        Assert.True(tree.action.useable);
    }

    private sealed class DrawnSize : Component
    {
        public Transform Model { get; set; } = null!;

        public float Last { get; private set; }

        /// <summary>
        /// Reads the scale late in the frame, after the ordinary updates have changed it.
        /// </summary>
        protected override void OnLateFrame() => Last = Model.LocalScale.X;
    }
}
