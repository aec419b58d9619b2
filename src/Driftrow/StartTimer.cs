using System.Collections;
using System.Diagnostics;
using Driftrow.Engine;

namespace Driftrow;

/// <summary>Prints the seconds from process start until the player can be controlled, then quits.</summary>
internal sealed class StartTimer : Component
{
    public static void Begin()
    {
        var item = new SceneObject("Start Watch");
        Scenes.KeepAcrossScenes(item);
        item.Add<StartTimer>();
    }

    protected override void OnStarted() => StartRoutine(ReportWhenReady());

    private static IEnumerator ReportWhenReady()
    {
        // A scene is drawn before its first step, so by then the player is visible and reacts to input.
        yield return Wait.Until(static () => Player.instance != null);
        using var process = Process.GetCurrentProcess();
        Console.WriteLine($"ready {(Clock.UtcNow - process.StartTime.ToUniversalTime()).TotalSeconds:F2}");
        App.Quit();
    }
}
