using System.Collections;
using System.Diagnostics;
using Driftrow.Engine;

namespace Driftrow;

/// <summary>Writes how many seconds passed from the start of the process until the player can walk, and ends the program.</summary>
internal sealed class StartTimer : Component
{
    public static void Begin()
    {
        var item = new SceneObject("Start Watch");
        Scenes.Keep(item);
        item.Add<StartTimer>();
    }

    protected override void OnStarted() => StartRoutine(Watch());

    private static IEnumerator Watch()
    {
        // A scene is drawn before its first step: by then the player was seen, and listens to the keys.
        yield return Wait.Until(static () => Player.instance != null);
        using var process = Process.GetCurrentProcess();
        Console.WriteLine($"ready {(Clock.UtcNow - process.StartTime.ToUniversalTime()).TotalSeconds:F2}");
        App.Quit();
    }
}
