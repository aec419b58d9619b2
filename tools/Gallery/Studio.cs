/*
 * Builds an exhibit in a newly started app, either live in a desktop window until the user quits,
 * or without a visible loop to save one picture. Show and Photograph each set up their own host,
 * start the app in it and then build the exhibit. Both draw with the same graphics device, and
 * pictures take the size of the window, which this object owns and disposes.
 */
using Driftrow.Engine;
using Driftrow.Engine.Desktop;
using Driftrow.Engine.Desktop.Input;
using Driftrow.Engine.Desktop.Ui;
using Driftrow.Engine.Desktop.Window;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Input;

namespace Driftrow.Gallery;

/// <summary>A window that shows or captures gallery entries, each in a fresh app.</summary>
internal sealed class Studio((int Width, int Height) size) : IDisposable
{
    private readonly DesktopWindow window = new("Driftrow gallery", size: size);
    private readonly DesktopGraphicsDevice picture = new() { Overlays = { new UiOverlay() } };

    /// <summary>Starts the app in the current host, without loading a scene.</summary>
    public static void StartApp()
    {
        AppStart.Run(AppOptions.Unattended with { FirstScene = null });
        Content.Kits.KitCatalog.Register();
    }

    public void Show(Exhibit exhibit)
    {
        // The host has to exist before StartApp, which starts the app in the current one.
        var host = new Host(
            new HostPlatform
            {
                Input = new DesktopInput(),
                Graphics = picture,
                Window = window,
            }
        );
        StartApp();
        exhibit.Build();
        new SceneObject("Way Out").Add<WayOut>();
        DesktopLoop.Run(host, window);
    }

    /// <summary>Saves a screenshot of an entry. Returns false if an error was logged.</summary>
    public bool Photograph(Exhibit exhibit, string path, double seconds)
    {
        var isFine = true;
        picture.DrawsOnlyScreenshots = true;
        using var app = new HeadlessApp(platform: new HostPlatform { Graphics = picture });
        app.Window.Size = window.Size;
        // Subscribed before the app starts, so that errors during the start count too. Through &=
        // a single error makes the result false for good, whatever is logged afterwards.
        app.Host.Log.Logged += (_, _, type) => isFine &= type is LogType.Log or LogType.Warning;
        StartApp();
        Guard.Run(exhibit.Build, exhibit.Name);
        app.Step(2);
        // The longer time wins: an exhibit that asks for 5 seconds gets them even if the caller
        // passes 2.
        app.Run(Math.Max(seconds, exhibit.Seconds));
        // This only requests the picture. The Draw below produces the frame that is saved, so the
        // two must stay in this order.
        picture.SaveNextFrame(path);
        picture.Draw(1);
        return isFine;
    }

    public void Dispose() => window.Dispose();

    private sealed class WayOut : Component
    {
        /// <summary>
        /// The exhibit may load another scene while it is shown, and the way to quit must outlast
        /// that.
        /// </summary>
        protected override void OnCreated() => Scenes.KeepAcrossScenes(Object);

        protected override void OnFrame()
        {
            if (Keys.Back)
                Host.Current.RequestQuit();
        }
    }
}
