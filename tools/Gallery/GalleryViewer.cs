/*
 * Runs gallery entries either live in a desktop window or headlessly for a screenshot. Both paths
 * set up a host, call StartApp, build the entry and then run the loop. The viewer owns one window
 * and one graphics device and reuses them for all its entries, while the host or app is new each
 * time.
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
internal sealed class GalleryViewer((int Width, int Height) size) : IDisposable
{
    private readonly DesktopWindow window = new("Driftrow gallery", size: size);
    private readonly DesktopGraphicsDevice graphics = new() { Overlays = { new UiOverlay() } };

    /// <summary>Starts the app in the current host, without loading a scene.</summary>
    public static void StartApp()
    {
        // The first scene is left out so that the entry's own build decides what appears.
        AppStart.Run(AppOptions.Unattended with { FirstScene = null });
        Content.Kits.KitCatalog.Register();
    }

    public void Show(GalleryEntry entry)
    {
        // The host has to exist before StartApp, which works on the current one.
        var host = new Host(
            new HostPlatform
            {
                Input = new DesktopInput(),
                Graphics = graphics,
                Window = window,
            }
        );
        StartApp();
        entry.Build();
        new SceneObject("Way Out").Add<QuitOnEscape>();
        DesktopLoop.Run(host, window);
    }

    /// <summary>Saves a screenshot of an entry. Returns false if an error was logged.</summary>
    public bool SaveScreenshot(GalleryEntry entry, string path, double seconds)
    {
        var hasNoErrors = true;
        graphics.DrawsOnlyScreenshots = true;
        using var app = new HeadlessApp(platform: new HostPlatform { Graphics = graphics });
        app.Window.Size = window.Size;
        // Subscribed before StartApp so that errors during startup count too. Once an error clears
        // the flag, later messages cannot set it again.
        app.Host.Log.Logged += (_, _, type) => hasNoErrors &= type is LogType.Log or LogType.Warning;
        StartApp();
        Guard.Run(entry.Build, entry.Name);
        app.Step(2);
        // The longer time wins: a request for 1 second on an entry that needs 3.5 runs for 3.5.
        app.Run(Math.Max(seconds, entry.Seconds));
        // The path is set before the draw call, because that draw produces the frame to be saved.
        graphics.SaveNextFrame(path);
        graphics.Draw(1);
        return hasNoErrors;
    }

    public void Dispose() => window.Dispose();

    private sealed class QuitOnEscape : Component
    {
        /// <summary>
        /// An entry may load a scene after this object is created, and Escape must still work then.
        /// </summary>
        protected override void OnCreated() => Scenes.KeepAcrossScenes(Object);

        protected override void OnFrame()
        {
            if (Keys.Back)
                Host.Current.RequestQuit();
        }
    }
}
