/*
 * Plays the sample games through their buttons and checks their order, the stored game number and
 * the progress display. Complete plays one game to its end and waits for the next, so calls must
 * follow the order A, B, C. The number under NumberKey outlives a restart of the app, which lets a
 * test resume in the middle or begin with a number of its own.
 */
namespace Driftrow.Tests.Kits;

/// <summary>The sample games, played by pointer.</summary>
public sealed class SceneGamesTests : KitFixture
{
    private const string NumberKey = "MiniGame.CurrentGameNumber";

    [Fact]
    public void A_restart_resumes_the_order_and_the_last_game_leads_to_the_first()
    {
        Open(KitCatalog.SceneGames);
        Complete("Game A");
        Assert.Contains("Game B", App.ScreenText);
        Assert.Single(Scenes.FindAll<MiniGameTransitionObject>());

        Restart(KitCatalog.SceneGames);
        Complete("Game B");
        Complete("Game C");
        Assert.Contains("Game A", App.ScreenText);
        // After Game C, number 2, the order wraps to 0. The default of -1 tells a stored 0 from an
        // absent key.
        Assert.Equal(0, Preferences.GetInt(NumberKey, -1));
        Assert.Single(Host.Current.Scenes.All);
    }

    /// <summary>
    /// The three games have the numbers 0 to 2, so these are the nearest values outside on both
    /// sides.
    /// </summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(3)]
    public void A_stored_number_outside_the_order_starts_the_first_game(int stored)
    {
        Preferences.SetInt(NumberKey, stored);
        Open(KitCatalog.SceneGames);
        Assert.Contains("Game A", App.ScreenText);
    }

    [Fact]
    public void Bar_and_dots_follow_the_reports_and_a_new_try_resets_them()
    {
        Open(KitCatalog.SceneGames);
        var bar = Scenes.FindFirst<ProgressBar>()!;
        var row = Scenes.FindFirst<UIMiniGameProgressDots>()!;
        for (var click = 0; click < 4; click++)
            App.ClickOn("Progress");
        Assert.Equal(1, bar.Value);
        Assert.Equal([true, true, true], row.dots.Select(dot => dot.success.IsActive));

        App.ClickOn("Fail");
        App.Run(0.5);
        App.ClickOn("Try again");
        App.Run(0.5);
        Assert.Equal(0, bar.Value);
        Assert.DoesNotContain(row.dots, dot => dot.success.IsActive);

        // A progress of 0.4 over three dots is 1.2 dots, so only the first one is marked.
        MiniGameManager.onGameProgress.Invoke(0.4f);
        Assert.Equal([true, false, false], row.dots.Select(dot => dot.fail.IsActive));
    }

    [Fact]
    public void A_game_alone_loads_the_global_scene_and_its_dummy_shows_the_buttons()
    {
        Open("Scene Games/B");

        Assert.Contains(Scenes.Active.Roots.ToArray(), root => root.Object.Name == "Scene-Global");
        Assert.Equal(new Engine.Graphics.Color(0, 1, 0), Scenes.FindFirst<ExampleMinigame>()!.readyIndicator.Tint);
        Assert.Contains("Complete", App.ScreenText);
    }

    private void Complete(string game)
    {
        Assert.Contains(game, App.ScreenText);
        App.ClickOn("Complete");
        App.Run(0.5);
        if (game != "Game C")
            Assert.DoesNotContain("Complete", App.ScreenText);
        App.Run(2);
    }
}
