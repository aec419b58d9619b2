using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.Engine.Desktop;
using Driftrow.Engine.Desktop.Input;
using Driftrow.Engine.Desktop.Ui;
using Driftrow.Engine.Desktop.Window;
using Driftrow.Engine.Input;
using Driftrow.StandIns;

namespace Driftrow.Gallery;

/// <summary>A window that shows one exhibit after the other, each in a fresh app.</summary>
internal sealed class Studio((int Width, int Height) size) : IDisposable
{
    private readonly DesktopWindow window = new("Driftrow gallery", size: size);
    private readonly DesktopPicture picture = new() { Overlays = { new UiOverlay() } };

    /// <summary>An app that knows the game's scenes and has loaded none.</summary>
    public static Host StartHost(HostBorders? borders = null)
    {
        var host = new Host(borders);
        Phone.Connect();
        SceneCatalog.Register();
        return host;
    }

    public void Show(Exhibit exhibit)
    {
        var host = StartHost(new HostBorders { Input = new DesktopInput(), Picture = picture, Window = window });
        exhibit.Build();
        new SceneObject("Way Out").Add<WayOut>();
        DesktopLoop.Run(host, window);
    }

    /// <summary>Writes a picture, and answers false when anything went wrong on the way; the log tells what.</summary>
    public bool Photograph(Exhibit exhibit, string path, double seconds)
    {
        var isFine = true;
        var time = new PushedTime();
        var host = StartHost(new HostBorders { Picture = picture, Time = time, Window = window });
        host.Log.Logged += (_, _, type) => isFine &= type is LogType.Log or LogType.Warning;
        Chance.Seed(1);
        Guard.Run(exhibit.Build, exhibit.Name);
        for (var frames = Math.Max(2, Math.Max(seconds, exhibit.Seconds) * host.Clock.TargetRate); frames > 0; frames--)
        {
            time.Push(1.0 / host.Clock.TargetRate);
            host.Step(1.0 / host.Clock.TargetRate);
        }

        picture.SaveNext(path);
        picture.Draw(1);
        host.Quit();
        return isFine;
    }

    public void Dispose() => window.Dispose();

    private sealed class WayOut : Component
    {
        protected override void OnCreated() => Scenes.Keep(Object);

        protected override void OnFrame()
        {
            if (Keys.Back) Host.Current.AskToQuit();
        }
    }
}
