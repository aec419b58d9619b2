/*
 * Runs the manager through short rounds on bare scenes and checks which games are loaded, shown,
 * kept and reported on. The entries A, B and C are new for each test, which adjusts them before it
 * calls Start. Start registers a scene for each entry, adds the manager and runs half a second.
 * Finish completes the current game and runs 1.5 s, enough for the transition, unless a test wants
 * to look into the middle of it.
 */
using static MiniGameGlobal;

namespace Driftrow.Tests.Kits;

/// <summary>The manager's loading rules, on bare scenes.</summary>
public sealed class MiniGameManagerTests : KitFixture
{
    private readonly MetaData first = Entry("A"),
        second = Entry("B"),
        third = Entry("C");

    [Theory]
    [InlineData(SceneRetentionMode.NONE, false, false, false)]
    [InlineData(SceneRetentionMode.RETAIN_DURING_TRANSITION, true, false, false)]
    [InlineData(SceneRetentionMode.RETAIN_ONE, true, true, false)]
    [InlineData(SceneRetentionMode.RETAIN_PERMAMENT, true, true, true)]
    public void Retention_decides_how_long_a_game_stays(SceneRetentionMode mode, bool duringFlight, bool duringNext, bool duringThird)
    {
        // NONE hides A as soon as it is finished, RETAIN_DURING_TRANSITION once the flight is over
        // and RETAIN_ONE when the third game comes; RETAIN_PERMAMENT keeps it in sight throughout.
        first.sceneRetentionMode = mode;
        Start();
        Assert.Equal("Scene-A", first.sceneObject!.Name);

        // 0.2 s is still within the transition; the further second below completes it.
        Finish(seconds: 0.2);
        Assert.Equal(duringFlight, first.sceneObject.IsActive);
        App.Run(1);
        Assert.Equal(duringNext, first.sceneObject.IsActive);
        Finish();
        Assert.Equal(duringThird, first.sceneObject.IsActive);
    }

    [Fact]
    public void An_object_flies_onto_its_counterpart_and_one_without_is_dropped()
    {
        first.preloadScene = false;
        second.preloadScene = false;
        third.preloadScene = false;
        var manager = Start();
        var ball = first.sceneObject!.Transform.Find("Root/Ball")!;
        var begun = 0;
        // No scene has anything at Root/Nothing, so this object has no goal, and it must not hold
        // up the ball or the start of the next game.
        manager.RegisterTransitionObject(new SceneObject("Stray"), "Root/Nothing", 5, 0);
        MiniGameManager.onGameBegin.Add(() => begun++);

        Finish(seconds: 0);
        Assert.True(App.RunUntil(() => ball.Position.X > 0, 1));
        var counterpart = second.sceneObject!.Transform.Find("Root/Ball")!;
        App.Step(5);
        // 4 of the 10 units are covered, so the flight is under way: the counterpart is still
        // hidden and the game hasn't begun.
        Assert.Equal(4, ball.Position.X, 2);
        Assert.True(!counterpart.Object.IsActive && begun == 0);

        App.Run(0.5);
        // On arrival the counterpart takes the place of the ball, and only then is the beginning
        // reported, once.
        Assert.True(!ball.IsAlive() && counterpart.Object.IsActive && begun == 1);
        Assert.False(first.isPreloaded);
    }

    [Fact]
    public void A_holder_that_survives_the_round_is_neither_loaded_nor_relayed_twice()
    {
        // A comes twice in the round A, B, A, C and isn't reloaded, so its scene object must
        // outlive the round while that of B is replaced.
        first.reloadScene = false;
        Start("A", "B", "A", "C");
        var holder = first.sceneObject;
        var replaced = second.sceneObject;
        var reports = 0;
        // The first game is A already, so B, A and C follow, and then A again as the round starts
        // over.
        foreach (var expected in new[] { second, first, third, first })
        {
            Finish();
            Assert.Same(expected, MiniGameManager.currentGameMetaData);
        }

        // Added only now, so one message must give exactly one report; a holder connected again at
        // its second use would give two.
        MiniGameManager.onGameProgress.Add(_ => reports++);
        MiniGameManager.currentGame!.SendProgress(true);
        Assert.Equal((holder, false, 1), (first.sceneObject, replaced.IsAlive(), reports));
        Assert.Equal(3, Scenes.FindAll<MiniGame>(includeInactive: true).Count);
    }

    [Fact]
    public void A_waiting_game_only_reports_and_a_delayed_report_runs_in_real_time_while_it_is_active()
    {
        first.endGameBehaviour = EndGameBehaviour.WAIT;
        // ALWAYS_START_AT_1 must ignore this stored number and begin with A.
        Preferences.SetInt("MiniGame.CurrentGameNumber", 2);
        Start(ProgressType.ALWAYS_START_AT_1, ["A", "B", "C"]);
        var game = MiniGameManager.currentGame!;
        var reports = new List<string>();
        MiniGameManager.onGameComplete.Add(context => reports.Add($"{context.stringValue} {game.isGameFinished}"));
        MiniGameManager.onGameFail.Add(_ => reports.Add("failed"));

        // With the clock stopped, the delays of 0.5 s and 2 s can only run out in real time.
        Clock.Scale = 0;
        game.SendCompleteDelayed(0.5f, "won");
        game.SendFailDelayed(2);
        App.Run(1);
        // After 1 s the win has been reported and the failure is still due; switching the game off
        // must keep it from coming.
        game.Object.SetActive(false);
        App.Run(2);
        Assert.Equal(["won True"], reports);
        // WAIT keeps A as the current game although it is finished.
        Assert.Same(first, MiniGameManager.currentGameMetaData);
    }

    [Fact]
    [ExpectsError("has no game 'X'", "more than one MiniGameList")]
    public void An_unknown_game_and_a_second_catalogue_are_refused()
    {
        // X is not among the entries, so an error is logged and there is no current game.
        var manager = Start("X");
        // The manager's catalogue is already in use, so enabling a second one must leave instance
        // as it is.
        new MiniGameGlobal().Enable();
        Assert.Null(MiniGameManager.currentGame);
        Assert.Same(manager.global, instance);
    }

    [Fact]
    public void A_game_that_is_not_reloaded_for_the_next_round_does_not_stay_in_sight()
    {
        // B and C are neither preloaded nor reloaded, but only B is retained. After three finished
        // games A is on again, B is still in sight and C must be hidden.
        foreach (var kept in (MetaData[])[second, third])
            (kept.preloadScene, kept.reloadScene) = (false, false);
        second.sceneRetentionMode = SceneRetentionMode.RETAIN_PERMAMENT;
        Start();
        for (var game = 0; game < 3; game++)
            Finish();
        Assert.Equal((true, true, false), (first.sceneObject!.IsActive, second.sceneObject!.IsActive, third.sceneObject!.IsActive));
    }

    private static MetaData Entry(string id) => new() { id = id, scene = { scenePath = $"Games/{id}" } };

    private MiniGameManager Start(params string[] order) => Start(ProgressType.REMEMBER_GAME_ID, order is [] ? ["A", "B", "C"] : order);

    private MiniGameManager Start(ProgressType progress, string[] order)
    {
        List<MetaData> entries = [first, second, third];
        foreach (var (index, entry) in entries.Index())
        {
            Scenes.Register(
                entry.scene.scenePath,
                () =>
                {
                    // The roots stand 10 apart, so the ball of A starts at 0 and its counterpart
                    // in B waits at 10.
                    var root = new SceneObject("Root") { Transform = { Position = new Vector3(index * 10, 0, 0) } }.Add<MiniGame>();
                    new SceneObject("Ball", root.Transform).Add<MiniGameTransitionObject>();
                }
            );
        }

        var manager = new SceneObject("Manager").Add<MiniGameManager>(m =>
        {
            m.global = new MiniGameGlobal { list = entries, progressType = progress };
            m.selector = new MiniGameSelector { gameOrder = [.. order.Select(id => new MiniGameIDReference { id = id })] };
        });
        App.Run(0.5);
        return manager;
    }

    private void Finish(double seconds = 1.5)
    {
        MiniGameManager.currentGame!.SendComplete();
        App.Run(seconds);
    }
}
