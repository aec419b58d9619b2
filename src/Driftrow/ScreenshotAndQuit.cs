using System.Collections;
using System.IO;
using Driftrow.Engine;
using Driftrow.Engine.Desktop;

namespace Driftrow;

/// <summary>Saves a screenshot after a delay and then quits the program.</summary>
internal sealed class ScreenshotAndQuit : Component
{
    private DesktopGraphicsDevice picture = null!;
    private string path = "";
    private double after;

    public static void Start(DesktopGraphicsDevice picture, string path, double after)
    {
        File.Delete(path);
        var item = new SceneObject("Photographer");
        Scenes.Keep(item);
        item.Add<ScreenshotAndQuit>(p =>
        {
            p.picture = picture;
            p.path = path;
            p.after = after;
        });
    }

    protected override void OnStarted() => StartRoutine(TakePicture());

    private IEnumerator TakePicture()
    {
        yield return Wait.RealSeconds((float)after);
        picture.SaveNext(path);
        yield return Wait.Until(() => File.Exists(path));
        Host.Current.AskToQuit();
    }
}
