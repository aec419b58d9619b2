/*
 * Runs tidal waves in the game continued from the ten-minute save and checks where sea and player
 * end up. Start builds a fresh app for each test, which disposes of it. Waves are begun through
 * the HUD button or directly with DoTidalWave, and game time is then run forward until the water
 * has settled.
 */
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;
using Driftrow.Playtest;

namespace Driftrow.Tests.Island;

public sealed class TidalWaveTests
{
    private static Transform Sea => Scenes.FindFirst<Engine.Graphics.WaterSurface>()!.Transform;

    [Fact]
    public void The_wave_from_the_huds_button_lifts_the_sea_and_lets_it_fall_back()
    {
        using var app = Start();
        var sea = Sea;
        var waves = 0;
        var level = sea.Position.Y;
        WorldManager.onTidalWave.Add(() => waves++);

        app.ClickOn("wave");
        app.Run(1);
        app.ClickOn("Bring it on");
        app.Run(1);
        // The wave comes even if the video is closed early.
        if (app.ScreenText.Contains("[Close]"))
            app.ClickOn("Close");

        // The listener's count marks the moment of the wave, so the height on the next line is
        // measured while the sea is up. The screen text becomes the failure message.
        Assert.True(app.RunUntil(() => waves == 1, 5), app.ScreenText);
        Assert.True(sea.Position.Y > level + 3);
        app.Run(3);
        Assert.Equal(level, sea.Position.Y, 0.01);
    }

    [Fact]
    public void Overlapping_waves_leave_sea_and_player_where_they_were()
    {
        using var app = Start();
        var player = Player.instance!.Transform;
        var before = (Sea.Position, player.Position);
        // The first three pauses are short enough for the next wave to begin during the last one;
        // the final 4 seconds let everything settle.
        foreach (var secondsUntilNext in new[] { 0.5, 1.5, 2.8, 4 })
        {
            WorldManager.instance!.DoTidalWave();
            app.Run(secondsUntilNext);
        }

        // Compared without tolerance, so even a small drift left by an overlap fails.
        Assert.Equal(before, (Sea.Position, player.Position));
    }

    [Fact]
    public void A_prestige_during_a_wave_puts_the_player_on_the_new_raft()
    {
        using var app = Start();
        var player = Player.instance!;
        WorldManager.instance!.DoTidalWave();
        // One second in, the wave is still under way when the raft is exchanged.
        app.Run(1);
        PrestigeManager.addPrestige();
        app.Run(4);
        Assert.Equal(player.playerSpawnPos with { Y = 0 }, player.Transform.Position);
    }

    private static HeadlessApp Start() =>
        SavedGame
            .Load(SavedGame.TenMinutes)
            .Open()
            .StartGame(AppOptions.Unattended with { Prepare = static _ => Preferences.SetInt("RatedApp", 1) });
}
