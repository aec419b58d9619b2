/*
 * Plays the real game through keys and drags and measures times, places and money. GoTo walks to a
 * point by way of Go, which holds one key until the sailor is close, and the tests build their
 * errands from such walks. App and Sailor come from the fixture, while tiles and currencies are
 * read from the game's static state.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Input;
using Driftrow.Engine.Ui;

namespace Driftrow.Tests.Content;

/// <summary>The first minutes of the game, played by keys.</summary>
public sealed class GameSceneTests : GameFixture
{
    private static Vector3 Place => Sailor.Transform.Position;

    /// <summary>Walks with the keys, first across and then along.</summary>
    private void GoTo(float x, float z)
    {
        // The distance is a function because it must be measured again while the sailor walks.
        Go(Key.Right, Key.Left, () => x - Place.X);
        Go(Key.Up, Key.Down, () => z - Place.Z);
    }

    private void Go(Key ahead, Key back, Func<float> way)
    {
        // From X 8 to X 4 the way is -4, so the back key is held. Times -1 it counts down from 4,
        // and the walk ends below 0.1, also when the sailor has gone too far.
        var key = way() > 0 ? ahead : back;
        App.KeyDown(key);
        // After 3 seconds the walk ends anyway and nothing fails, so a blocked sailor shows only
        // in later checks.
        App.RunUntil(() => way() * (key == ahead ? 1 : -1) < 0.1f, 3);
        App.KeyUp(key);
        App.Step();
    }

    [Fact]
    public void The_first_sale_takes_less_than_a_minute_and_the_first_tile_two()
    {
        var begin = Clock.Time;
        var first = BaseWorldSegment.objects.Single(static tile => tile.unlockID == 1);
        var sale = 0.0;
        var purchase = 0.0;
        // Keeps the time of the first change of money and passes over later ones.
        Currencies.money.onChanged.Add(() => sale = sale > 0 ? sale : Clock.Time - begin);
        while (purchase == 0 && Clock.Time - begin < 300)
        {
            // One round: wait here for ten items, carry them to the place of sale, and start again
            // if the money does not reach the first tile's cost.
            GoTo(4, -1.7f);
            App.RunUntil(static () => Sailor.inventory!.totalItems >= 10, 25);
            GoTo(8, -1.4f);
            App.Run(2);
            if (Currencies.money.amount < first.unlockCost)
                continue;
            // Lines up with the tile first, so that the next walk only goes along Z and onto it.
            GoTo(first.Transform.Position.X, -2.5f);
            GoTo(first.Transform.Position.X, 1.3f);
            App.RunUntil(() => first.isOwned, 5);
            // Set even if the wait ran out, which is why ownership is checked at the end.
            purchase = Clock.Time - begin;
        }

        Assert.InRange(sale, 5, 60);
        Assert.InRange(purchase, 10, 120);
        Assert.True(first.isOwned);
    }

    [Fact]
    public void A_drag_walks_wherever_no_button_is()
    {
        App.Run(1);
        var start = Place;
        App.Drag(ScreenText.PositionOf("gear"), App.Window.Size / 2, seconds: 1);
        // The drag began on a button, so the sailor must not have moved at all.
        Assert.Equal(start, Place);
        foreach (var height in new[] { 0.1f, 0.5f, 0.75f, 0.87f })
        {
            var from = App.Window.Size * new Vector2(0.5f, height);
            var before = Place.X;
            App.Drag(from, from + new Vector2(200, 0), seconds: 0.5);
            Assert.InRange(Place.X - before, 0.5f, 5);
            // Drags back again, so that the next height starts from about the same place.
            App.Drag(from, from - new Vector2(200, 0), seconds: 0.5);
        }
    }

    [Fact]
    public void The_camera_comes_back_when_what_it_looked_at_is_gone()
    {
        var boat = new SceneObject("Boat") { Transform = { LocalPosition = new Vector3(40, 0, 0) } };
        var camera = CameraFollow.instance!;
        camera.SetOverrideTarget(boat.Transform, Vector3.UnitY);
        App.Run(2);
        Scenes.Destroy(boat);
        App.Run(0.5);
        // Half a second after the boat is gone the camera is still at its X of 40, and the 3
        // seconds that follow bring it back.
        Assert.Equal(40, camera.Transform.Position.X, 0.5);
        App.Run(3);
        Assert.Equal(Place + new Vector3(0, 15, -10), camera.Transform.Position, static (a, b) => Vector3.Distance(a, b) < 0.1f);
    }

    [Fact]
    public void Each_new_start_leads_to_another_raft()
    {
        Currencies.money.Set(1000);
        // Money and goods are handed out so that the zeros after the new start mean something.
        Sailor.inventory!.AddResource(ResourceManager.Type.WOOD, 5);
        foreach (var (raft, worth) in new[] { ("raft-2", 2), ("raft-3", 4) })
        {
            PrestigeManager.addPrestige();
            App.Run(2);
            // The dot belongs to the check: "raft-2." does not fit an id that starts with
            // "raft-20".
            Assert.All(BaseWorldSegment.objects, tile => Assert.StartsWith(raft + ".", tile.id, StringComparison.Ordinal));
            Assert.Equal(6, BaseWorldSegment.numOwnedTiles);
            Assert.Equal((0, 0), (Currencies.money.amount, Sailor.inventory.totalItems));
            // The value of wood is 2 on the second raft and 4 on the third.
            Assert.Equal(worth, ResourceManager.GetData(ResourceManager.Type.WOOD)!.value);
            Assert.InRange(Vector3.Distance(new Vector3(8, 0, -4), Place), 0, 0.6f);
            GoTo(4, -1.7f);
            Assert.True(App.RunUntil(static () => Sailor.inventory!.totalItems >= 10, 30));
            Sailor.inventory.Clear();
        }
    }
}
