using System.Collections;
using System.Diagnostics;
using Driftrow.Engine;

namespace Driftrow;

/// <summary>Writes how many seconds passed from the start of the process until the player can walk, and ends the program.</summary>
internal sealed class StartWatch : Component
{
    public static void Begin()
    {
        var item = new SceneObject("Start Watch");
        Scenes.Keep(item);
        item.Add<StartWatch>();
    }

    protected override void OnStarted() => StartRoutine(Watch());

    private static IEnumerator Watch()
    {
        yield return Wait.Until(static () => Player.instance != null);
        // The first picture with the player in it.
        yield return Wait.EndOfFrame;
        yield return null;
        using var process = Process.GetCurrentProcess();
        Console.WriteLine($"ready {(Clock.UtcNow - process.StartTime.ToUniversalTime()).TotalSeconds:F2}");
        App.Quit();
    }
}
