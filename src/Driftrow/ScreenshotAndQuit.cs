/*
 * Waits in a routine, requests a picture of the next frame and quits once the file exists. The
 * object is kept across scenes, so a scene change during the delay does not end the wait.
 */
using System.Collections;
using System.IO;
using Driftrow.Engine;
using Driftrow.Engine.Desktop;

namespace Driftrow;

/// <summary>Saves a screenshot after a delay and then quits the program.</summary>
internal sealed class ScreenshotAndQuit : Component
{
    private DesktopGraphicsDevice graphics = null!;
    private string path = "";
    private double delaySeconds;

    public static void Start(DesktopGraphicsDevice graphics, string path, double delaySeconds)
    {
        // The routine takes the file's existence as proof of success, so an old picture would make
        // it quit too early.
        File.Delete(path);
        var item = new SceneObject("Photographer");
        Scenes.KeepAcrossScenes(item);
        item.Add<ScreenshotAndQuit>(p =>
        {
            p.graphics = graphics;
            p.path = path;
            p.delaySeconds = delaySeconds;
        });
    }

    protected override void OnStarted() => StartRoutine(TakeScreenshot());

    private IEnumerator TakeScreenshot()
    {
        // Counts real time, not game time.
        yield return Wait.RealSeconds((float)delaySeconds);
        graphics.SaveNextFrame(path);
        yield return Wait.Until(() => File.Exists(path));
        Host.Current.RequestQuit();
    }
}
