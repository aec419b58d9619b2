using Driftrow.Engine;

namespace Driftrow;

/// <summary>Opens screens that stand in for the phone's system UI. They survive scene changes and pause the game.</summary>
internal static class PhoneScreen
{
    /// <returns>An action that closes and destroys the screen.</returns>
    public static Action Open(UIBaseScreen screen)
    {
        Scenes.KeepAcrossScenes(screen.Object);
        GameClock.Stop(screen);
        screen.Show();
        return () =>
        {
            GameClock.Resume(screen);
            screen.Hide(() => Scenes.Destroy(screen.Object));
        };
    }
}
