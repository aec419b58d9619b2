/*
 * Kills the real program repeatedly and checks after each restart that it comes back with holdings
 * it reported shortly before. InstallSavedGame writes a save into the data folder and returns the
 * places worth walking to. PlayAndKill earns or spends at one of them and returns the last
 * reports, which Compare holds against the next start. All starts use the same data folder, so
 * each goes on from what the kill before it left.
 */
using System.IO;
using System.Numerics;
using Driftrow.Content.World;
using Driftrow.Engine;
using Driftrow.Engine.Storage;
using Driftrow.Playtest;
using Xunit.Abstractions;

namespace Driftrow.Tests.EndToEnd;

/// <summary>Kills the real program while it earns and spends. DRIFTROW_KILLS says how often.</summary>
public sealed class KillTests(ITestOutputHelper output) : IDisposable
{
    private const int UsualKills = 3;

    private readonly string data = Folders.Temporary().Cache;
    private readonly VirtualScreen screen = new();
    private readonly Random random = new(1);

    public void Dispose() => screen.Dispose();

    [ScreenFact]
    public void A_kill_loses_at_most_a_second_of_money_goods_tiles_and_points()
    {
        var kills = int.TryParse(Environment.GetEnvironmentVariable("DRIFTROW_KILLS"), out var wanted) ? wanted : UsualKills;
        var places = InstallSavedGame();
        List<ReportedState>? lastSecond = null;
        // Makes one start more than there are kills: with 3 kills the starts are 0 to 3, and the
        // last only compares and closes, so that the last kill is checked too.
        for (var start = 0; start <= kills; start++)
        {
            using var game = new RunningProgram(screen, data);
            if (start == 0)
                game.Click("Accept");
            game.Expect("the raft", static state => state is { Player: not null, Tiles: > 0 });
            // Taken from the history and not from the current state, which may already contain new
            // earnings.
            var restored = game.History.First(static state => state is { Player: not null, Tiles: > 0 });
            game.Expect("the rewards account", static state => state.Points != null, atMost: 90);
            // Points arrive later than the raft, so they are filled in from the state after the
            // account has come.
            if (lastSecond != null)
                Compare(start, lastSecond, restored with { Points = game.State.Points });
            if (start < kills)
                lastSecond = PlayAndKill(game, places, start);
            else
                game.Close();
        }
    }

    /// <summary>
    /// Adds pending money, so that a sum still on its way to the player does not look like a loss.
    /// </summary>
    private static (double Money, int Goods, int Tiles) HoldingsOf(ReportedState state) =>
        (state.Money + state.PendingMoney, state.Goods, state.Tiles);

    /// <summary>Money, goods and tiles must be those of one and the same moment.</summary>
    private void Compare(int kill, List<ReportedState> lastSecond, ReportedState restored)
    {
        var first = lastSecond[0];
        var last = lastSecond[^1];
        var line =
            $"kill {kill}: a second before {HoldingsOf(first)}, at the kill {HoldingsOf(last)}, "
            + $"restored {HoldingsOf(restored)}; points {last.Points}, restored {restored.Points}";
        output.WriteLine(line);
        // Points are left out of the match and need only reach those of the first report, where
        // none counts as 0.
        Assert.True(lastSecond.Exists(state => HoldingsOf(state) == HoldingsOf(restored)) && restored.Points >= (first.Points ?? 0), line);
    }

    /// <summary>Harvests until points come, sells, or pays for a tile. The kill comes shortly after a change.</summary>
    private List<ReportedState> PlayAndKill(RunningProgram game, Places places, int turn)
    {
        game.LeaveScreens();
        var before = game.State;
        // Turns go round harvesting, paying and selling. Each paying turn takes the next mark:
        // turn 1 gives index 0, turn 4 index 1 and turn 7 index 2, and the list starts over at its
        // end.
        var (target, hasChanged) = (turn % 3) switch
        {
            0 => (places.Source, state => state.Points > before.Points),
            1 => (places.PayMarks[turn / 3 % places.PayMarks.Count], state => state.Money < before.Money),
            _ => (places.Market, (Func<ReportedState, bool>)(state => state.Goods < before.Goods)),
        };
        // Steer also returns when the time is up, so a turn without any change still ends in a
        // kill.
        game.Steer(state => target - new Vector2(state.Player!.X, state.Player.Z), hasChanged, seconds: turn % 3 == 0 ? 15 : 5);
        // Up to two seconds, from a generator with a fixed seed, so the delays are the same in
        // each run.
        game.Wait(random.NextDouble() * 2);
        return game.Kill();
    }

    /// <summary>A young raft with money for a dozen tiles.</summary>
    private Places InstallSavedGame()
    {
        var saved = new SavedGame(
            new ManualTime().Now,
            new() { ["_game_sessionCount"] = 2, ["RatedApp"] = 1 },
            [],
            new() { ["money"] = "20000" }
        );
        using var app = saved.Open().StartGame();
        saved.CopyTo(new PreferenceFile(new Folders(Path.Combine(data, "Driftrow")).UserData));
        return new Places(
            PlaceOf(ProductionBuilding.objects.First(static source => source.Object.IsActive)),
            PlaceOf(Scenes.FindFirst<SaleBuilding>()!),
            [.. BaseWorldSegment.objects.SelectMany(static tile => PayMark.Of(tile).Take(1)).Select(PlaceOf)]
        );

        static Vector2 PlaceOf(Component item) => new(item.Transform.Position.X, item.Transform.Position.Z);
    }

    private sealed record Places(Vector2 Source, Vector2 Market, List<Vector2> PayMarks);
}
