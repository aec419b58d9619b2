using Driftrow.Engine;
using Driftrow.Engine.Storage;
using Driftrow.Playtest;

namespace Driftrow.Tests.Island;

public sealed class TidalWaveTests
{
    [Fact]
    public void The_wave_from_the_huds_button_lifts_the_sea_and_lets_it_fall_back()
    {
        using var app = SavedGame
            .Load(SavedGame.TenMinutes)
            .Open()
            .StartGame(AppOptions.Unattended with { Prepare = static _ => Preferences.SetInt("RatedApp", 1) });
        var sea = Scenes.FindFirst<Engine.Graphics.WaterSurface>()!.Transform;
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

        Assert.True(app.RunUntil(() => waves == 1, 5), app.ScreenText);
        Assert.True(sea.Position.Y > level + 3);
        app.Run(3);
        Assert.Equal(level, sea.Position.Y, 0.01);
    }
}
