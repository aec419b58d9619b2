/*
 * Plays the net game from the tap to the payout, and looks at the spawner and at a single piece of
 * debris. After the tap the thrower spins for about 2 seconds, is THROWING for about 4, and is
 * HAULING until thrown becomes true; then the catch is counted and the collect buttons appear.
 * Start, SecondsUntil and Collect take a test through this order. Thrower reads the active game,
 * so it can be used only after Start.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Playtest.Scripted;
using static NetThrowCharacter;
using static RaftMinigame.ID;

namespace Driftrow.Tests.MiniGames;

public sealed class NetThrowTests : MinigameFixture
{
    private static NetThrowCharacter Thrower => NetThrowMinigame.activeGame!.netCharacter;

    /// <summary>
    /// Measured along the thrower's forward direction, so a sideways offset of the net adds
    /// nothing.
    /// </summary>
    private static float NetDistance => Vector3.Dot(Thrower.net.Transform.Position - Thrower.Transform.Position, Thrower.Transform.Forward);

    [Fact]
    public void An_empty_throw_spins_flies_returns_and_pays_nothing()
    {
        Start(NET_THROW);
        NetThrowMinigame.activeGame!.spawner.Enabled = false;
        var money = Currencies.money.amount;
        App.Click(ScreenCenter);

        Assert.Equal(2, SecondsUntil(() => Thrower.state == State.THROWING), 0.1);
        Assert.Equal(4, SecondsUntil(() => Thrower.state == State.HAULING), 0.05);
        Assert.Equal(32, NetDistance, 0.6f);
        App.Run(0.6);
        var landed = NetDistance;
        App.Run(5);
        // Ten units in 5 seconds: an unhurried haul runs at 2 units a second.
        Assert.Equal(10, landed - NetDistance, 0.05f);
        // Only the first two characters of the distance are looked for. At 21 units, 105 less 2 is
        // 103, and "10" has to be on the screen, so the last digit may differ.
        Assert.All(
            ["SLIDE TO CATCH", "0/105", $"{MathF.Round(NetDistance * 5) - 2:0}"[..2]],
            text => Assert.Contains(text, App.ScreenText)
        );

        SecondsUntil(() => Thrower.thrown);
        App.Click(ScreenCenter);
        Assert.Equal(State.IDLE, Thrower.state);
        Assert.Equal(1, SecondsUntil(() => App.ScreenText.Contains("[Collect]")), 0.15);
        Collect("Collect");
        Assert.Equal(money, Currencies.money.amount);
        AssertBackOnRaft();
    }

    [Fact]
    public void Only_a_held_drag_steers()
    {
        Start(NET_THROW);
        App.Click(ScreenCenter);
        // Spin and flight take 6 seconds together, so the net is being hauled by now.
        App.Run(7);
        App.MoveTo(ScreenCenter + new Vector2(200, 0));
        App.Step(3);
        Assert.Equal(0, Thrower.Transform.LocalAngles.Y);

        // Half the window's width turns the thrower by half of sensitivty. The drag starts at the
        // left edge to have room for that.
        App.Drag(ScreenCenter with { X = 1 }, ScreenCenter with { X = 1 + ScreenCenter.X });
        Assert.Equal(Thrower.sensitivty / 2, Thrower.Transform.LocalAngles.Y, 0.01f);
    }

    [Fact]
    public void Games_on_both_floats_pay_for_their_own_catch_once_and_leave_no_debris()
    {
        foreach (var (id, button, factor) in new[] { (NET_THROW, "Collect", 1), (NET_THROW_2, "Collect x3", 3), (NET_THROW, "Collect", 1) })
        {
            Start(id);
            Assert.InRange(Scenes.FindAll<NetDebris>().Count, 404, 420);
            while (!Thrower.thrown)
                Assert.True(DeckGameMoves.FollowInstruction(App) || App.RunUntil(() => Thrower.state == State.HAULING));

            var caught = Thrower.net.currentCapacity;
            Assert.InRange(caught, 15, 45);
            SecondsUntil(() => App.ScreenText.Contains("[Collect]"));
            var scale = ResourceManager.highestResourceUnlockValue;
            // Up to 25 pieces pay in proportion, and more pay one fixed sum. With a scale of 1000,
            // 20 pieces give 192 and 30 give 480, or 1440 with the video.
            var expected = factor * (caught > 25 ? scale * 0.48 : caught * scale * 0.24 / 25);
            var money = Currencies.money.amount;
            Collect(button);
            // A second call after the payout must add nothing.
            NetThrowMinigame.activeGame!.collect(false);
            Assert.Equal(expected, Currencies.money.amount - money, 1 + (expected * 1e-5));
            Assert.Empty(Scenes.FindAll<NetDebris>());
        }
    }

    [Fact]
    public void After_a_stall_in_the_count_the_buttons_wait_for_the_whole_catch()
    {
        Start(NET_THROW);
        App.Click(ScreenCenter);
        SecondsUntil(() => Thrower.thrown);
        var caught = Thrower.net.rewards.Count;
        var money = Currencies.money.amount;

        // One frame of 6 seconds falls into the count, and the pieces noted before it must still
        // be paid in full.
        Stall(6);
        SecondsUntil(() => App.ScreenText.Contains("[Collect]"));
        NetThrowMinigame.activeGame!.collect(false);

        Assert.Equal(caught * (double)CatchPayout.PerPiece(caught), Currencies.money.amount - money, 1.01);
    }

    [Fact]
    public void A_full_net_stops_catching_and_rushes_back()
    {
        Start(NET_THROW);
        Thrower.net.maxCapacity = 3;
        App.Click(ScreenCenter);
        SecondsUntil(() => App.ScreenText.Contains("FULL!"));
        Assert.InRange(SecondsUntil(() => Thrower.thrown), 0, 0.9);
        Assert.Equal(3, Thrower.net.rewards.Count);
    }

    [Theory]
    [InlineData(1, 51)]
    [InlineData(4, 201)]
    public void A_spawner_fills_the_sea_by_its_density_and_drops_what_drifts_out(float density, int batches)
    {
        var spawner = Game(NET_THROW_2).gameScene!.GetInChildren<DebrisSpawner>(includeInactive: true)!;
        // Set before the start, because the sea is filled then. The batches are 50 times the
        // density plus one, so 51 for 1 and 201 for 4, with one piece per zone in each.
        spawner.density = density;
        spawner.isStatic = true;
        Start(NET_THROW_2);
        var pieces = Scenes.FindAll<NetDebris>();
        Assert.Equal(batches * spawner.spawnZones.Count, pieces.Count);

        // Only the first piece is dropped, as it is past x -100; a z of 500 does not count as
        // drifting out.
        pieces[0].Transform.Position = new Vector3(-100.1f, 0, 0);
        pieces[1].Transform.Position = new Vector3(0, 0, 500);
        App.Step();
        Assert.Equal((false, true), (pieces[0].IsAlive(), pieces[1].IsAlive()));
    }

    [Fact]
    public void A_plain_piece_of_debris_is_worth_a_whole_amount_and_respawns()
    {
        var piece = new SceneObject("Piece").Add<Debris>(debris => debris.type = new DebrisType { minValue = 10, maxValue = 11 });
        App.Step(2);
        piece.FastForward(10);
        Assert.Equal(7, piece.Transform.Position.X, 0.001f);
        // A range from 10 to 11 must give exactly 10, so neither a fraction nor the upper end may
        // come out.
        Assert.Equal(10, piece.Collect(null));
        Assert.False(piece.Object.IsActive);

        piece.Respawn();
        Assert.Equal((true, Vector3.Zero), (piece.Object.IsActive, piece.Transform.Position));
    }

    private void Start(RaftMinigame.ID id)
    {
        // Without a cooldown, the same game can be started again within one test.
        Game(id).cooldownMinutes = 0;
        Choose(id);
        App.Run(0.5);
        Assert.Contains("TAP TO THROW!", App.ScreenText);
    }

    private void Collect(string button)
    {
        App.Run(0.5);
        App.ClickOn(button);
        // The check also passes while the list of ads is empty, so it serves payouts with and
        // without a video.
        SecondsUntil(() => !GameManager.isMinigameActive && Ads.TrueForAll(ad => ad.IsClosed));
        App.Run(0.5);
    }

    private double SecondsUntil(Func<bool> condition)
    {
        var start = Clock.Time;
        Assert.True(App.RunUntil(condition, 40));
        return Clock.Time - start;
    }
}
