/*
 * Plays the program in a virtual window as a player would, and checks each step by the states that
 * the program reports. One test leads a newcomer from the consent question to a bought tile. The
 * other starts from a saved game, visits fishing, ads, rewards and the tester panel, then starts
 * the program a second time on the same data folder and compares what was kept. The helpers for
 * each visit end by returning to the raft, where the next one begins.
 */
using System.IO;
using System.Numerics;
using System.Text.Json.Nodes;
using Driftrow.Engine;
using Driftrow.Engine.Storage;
using Driftrow.Playtest;

namespace Driftrow.Tests.EndToEnd;

/// <summary>One road through the whole program, in a real window. Its pictures are left in out/end-to-end.</summary>
public sealed class RealProgramTests : IDisposable
{
    /// <summary>
    /// The preference that holds the player's place as JSON. The save is prepared under this key
    /// and read back under it, so it must match the one the program uses.
    /// </summary>
    private const string PositionKey = "character-Player";

    private readonly string data = Folders.Temporary().Cache;
    private readonly VirtualScreen screen = new();

    public void Dispose() => screen.Dispose();

    [ScreenFact]
    public void A_new_player_consents_walks_harvests_sells_and_buys_a_tile()
    {
        var pictures = new PictureSeries(screen, "new");
        using var game = new RunningProgram(screen, data);
        game.Expect("the consent question", _ => game.Find("Accept") != null);
        game.Wait(1);
        pictures.Take("consent");
        game.Click("Accept");
        game.Expect("the player", static state => state.Player != null);
        game.Wait(1.5);
        pictures.Take("raft");
        // Kept from before the first step, because the step to the left and the new tile are
        // judged against them.
        var start = game.State.Player!;
        var tiles = game.State.Tiles;

        game.HoldKeys(0.3, "Left");
        game.Expect("a step to the left", state => state.Player!.X < start.X - 0.5f);

        // The arrow's target is asked for anew with each report, so the same function leads to the
        // wood, the sale and the tile in turn. Wood and money are compared with 0, which works
        // only because a newcomer has neither.
        game.WalkUntil("wood", static state => state.ArrowTarget, static state => state.Wood > 0);
        pictures.Take("harvest");
        game.WalkUntil("a sale", static state => state.ArrowTarget, static state => state.Money > 0);
        pictures.Take("sale");
        game.WalkUntil("a new tile", static state => state.ArrowTarget, state => state.Tiles > tiles);
        game.Wait(1);
        pictures.Take("tile");
        game.Close();
    }

    [ScreenFact]
    public void A_saved_game_offers_games_ads_rewards_and_the_tester_panel_and_is_kept()
    {
        var pictures = new PictureSeries(screen, "saved");
        var zone = InstallSavedGameNearFishing();
        var program = new ProgramCopy().WithTesterPanel().Folder;
        ReportedState last;
        // The block ends the first program before its file is read and before the second one opens
        // the same folder.
        using (var game = new RunningProgram(screen, data, program: program))
        {
            game.Click("Accept");
            game.Expect("the player", static state => state.Player != null);
            game.Wait(2);
            game.LeaveScreens();
            pictures.Take("raft");
            GoFishing(game, zone, pictures);
            WatchVideos(game, pictures);
            OpenDashboard(game, pictures);
            OpenTesterPanel(game, pictures);
            game.Wait(1);
            game.Close();
            // Taken after Close, so that it is the newest report there is.
            last = game.State;
        }

        // The last report may be some frames older than the end.
        var stored = ReadStoredPosition();
        Assert.InRange(Vector2.Distance(PositionOf(last), stored), 0, 1);

        using var again = new RunningProgram(screen, data, program: program);
        again.Expect("the player, without another consent question", static state => state.Player != null);
        // The first report that has a player, since later ones may already contain new steps or
        // earnings.
        var first = again.History.First(static state => state.Player != null);
        Assert.Equal((last.Tiles, last.Money), (first.Tiles, first.Money));
        // Measured from the stored place and not from the last report, which may differ from it by
        // up to 1.
        Assert.InRange(Vector2.Distance(PositionOf(first), stored), 0, 0.5f);
        again.Expect("the rewards account", static state => state.Points != null, atMost: 90);
        // Points may have grown in the meantime, so they must only not be fewer, whereas tiles and
        // money must be equal.
        Assert.True(again.State.Points >= last.Points);
        again.Wait(1.5);
        pictures.Take("second start");
        again.Close();
    }

    private static Vector2 PositionOf(ReportedState state) => new(state.Player!.X, state.Player.Z);

    private static void GoFishing(RunningProgram game, ReportedState.GroundPosition zone, PictureSeries pictures)
    {
        // The zone stays where it is, so the state is ignored here. The screen is recognised by
        // the name of its class.
        game.WalkUntil("the choice of games", _ => zone, static state => state.Screen == nameof(UIMinigameActivationScreen));
        game.Click("Fishing");
        game.Expect("the mini-game", static state => state.IsMinigameActive);
        game.Wait(1.5);
        // Six times the same point: the pointer is pressed without being moved.
        game.Drag([.. Enumerable.Repeat((270, 480), 6)]);
        game.Wait(4);
        pictures.Take("fishing");
        game.Expect("the catch", _ => game.Find("Collect") != null, atMost: 120);
        pictures.Take("catch");
        game.Click("Collect");
        game.Expect("the raft", static state => !state.IsMinigameActive);
        game.Wait(1);
    }

    /// <summary>The tidal wave asks for a video each time; the pattern gives three test ads, and then a sister game's.</summary>
    private static void WatchVideos(RunningProgram game, PictureSeries pictures)
    {
        var seen = new HashSet<string>();
        // Ends when two different ads have been seen. If the test ads share one name, the first is
        // new, the second and third are watched without a picture, and the sister game's ad in
        // fourth place ends the loop.
        for (var tries = 0; seen.Count < 2; tries++)
        {
            Assert.True(tries < 12, $"Only these ads came: {string.Join(", ", seen)}");
            game.Open("wave", static state => state.Screen == nameof(UITidalWave));
            game.Click("Bring it on");
            // No ad within three seconds uses up a try, and the wave is opened again.
            if (!game.RunUntil(static state => state.Ad != null, 3))
                continue;
            game.Wait(2);
            if (seen.Add(game.State.Ad!))
                pictures.Take(game.State.Ad!);
            game.Wait(4);
            game.LeaveScreens();
            game.Wait(3.5);
        }
    }

    private static void OpenDashboard(RunningProgram game, PictureSeries pictures)
    {
        game.Expect("the rewards account", static state => state.Points != null, atMost: 90);
        game.Open("Rewards", static state => state.Text.Contains("Just for play"));
        game.Wait(3);
        pictures.Take("rewards dashboard");
        game.LeaveScreens();
    }

    private static void OpenTesterPanel(RunningProgram game, PictureSeries pictures)
    {
        // An offer may open during the gesture.
        for (var tries = 0; tries < 5; tries++)
        {
            game.LeaveScreens();
            // One clockwise round along the edge, 20 pixels inside a window of 540 by 960, back to
            // where it began.
            game.Drag((20, 20), (520, 20), (520, 940), (20, 940), (20, 20));
            if (game.RunUntil(static state => state.Text.Contains("App Info"), 3))
                break;
        }

        // The loop above ends silently after five tries; this turns a missing panel into a
        // failure.
        game.Expect("the tester panel", static state => state.Text.Contains("App Info"));
        game.Wait(1);
        pictures.Take("tester panel");
        game.HoldKeys(0.1, "Escape");
        game.Expect("the game", static state => !state.Text.Contains("App Info"));
    }

    /// <summary>Returns the place of the zone.</summary>
    private ReportedState.GroundPosition InstallSavedGameNearFishing()
    {
        var saved = SavedGame.Load(SavedGame.OneHour);
        // The zone's place is known only from the loaded scene, so the save is first played
        // headless and then altered.
        using var app = saved.Open().StartGame();
        var zone = Scenes
            .FindAll<TriggerMinigameMenu>()
            .Single(static zone => zone.minigameIDs.Contains(RaftMinigame.ID.FISHING))
            .Transform.Position;
        // Puts the player 1.3 to the side of the zone and 1 before it, about 1.64 away, so that
        // the walk is short. The invariant format keeps the decimal point, as a comma would break
        // the JSON. With three dollar signs, single braces are plain text and triple ones hold a
        // value.
        saved.Texts[PositionKey] = FormattableString.Invariant($$$"""{"position":{"x":{{{zone.X + 1.3f}}},"y":0,"z":{{{zone.Z - 1}}}}}""");
        saved.CopyTo(CreatePreferenceFile());
        return new ReportedState.GroundPosition(zone.X, zone.Z);
    }

    /// <summary>
    /// Call it only when the program has ended, as it opens the same preference file. Height is
    /// left out, like everywhere in these comparisons.
    /// </summary>
    private Vector2 ReadStoredPosition()
    {
        var preferences = CreatePreferenceFile();
        var stored = JsonNode.Parse((string)preferences.Open()[PositionKey])!["position"]!;
        preferences.Close();
        return new Vector2((float)stored["x"]!, (float)stored["z"]!);
    }

    /// <summary>
    /// The folder has to be the one that the program derives from the data folder; otherwise the
    /// prepared save would not be found.
    /// </summary>
    private PreferenceFile CreatePreferenceFile() => new(new Folders(Path.Combine(data, "Driftrow")).UserData);
}
