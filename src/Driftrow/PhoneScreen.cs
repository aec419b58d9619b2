using Driftrow.Engine;

namespace Driftrow;

/// <summary>Opens screens that stand in for the phone's own: they outlast the scene, and the game stands still behind them.</summary>
internal static class PhoneScreen
{
    /// <returns>Closes and destroys the screen.</returns>
    public static Action Open(UIBaseScreen screen)
    {
        Scenes.Keep(screen.Object);
        GameClock.Stop(screen);
        screen.Show();
        return () =>
        {
            GameClock.Resume(screen);
            screen.Hide(() => Scenes.Destroy(screen.Object));
        };
    }
}
