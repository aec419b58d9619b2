/*
 * Builds the desktop services that the engine's host runs on and hands them over together as one
 * HostPlatform. Program creates it before the host and disposes it after the main loop. The window
 * and graphics device are also exposed with their desktop types, for the loop and the screenshot.
 */
using System.IO;
using System.Net.Http;
using Driftrow.Engine;
using Driftrow.Engine.Desktop;
using Driftrow.Engine.Desktop.Input;
using Driftrow.Engine.Desktop.Sound;
using Driftrow.Engine.Desktop.Ui;
using Driftrow.Engine.Desktop.Window;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Storage;

namespace Driftrow;

/// <summary>Creates and owns the desktop implementations of window, graphics, sound, input, files and network.</summary>
internal sealed class DesktopPlatform : IDisposable
{
    private readonly LogFile log;
    /// <summary>
    /// Redirects are not followed here, so the caller receives the redirect response itself.
    /// </summary>
    private readonly SocketsHttpHandler network = new() { AllowAutoRedirect = false };

    public DesktopPlatform(Folders folders, PreferenceFile preferences)
    {
        log = new LogFile(folders.Logs);
        var quality = Display.HasGpu() ? GraphicsQuality.High : GraphicsQuality.Medium;
        Window = new DesktopWindow("Driftrow", Path.Combine(folders.UserData, "window.json"), quality.SmoothEdges);
        // An icon that can't be decoded is skipped, but a missing file throws an IOException,
        // which Program reports as a failed start.
        if (Texture.Decode(File.ReadAllBytes(Path.Combine(folders.Assets, "icon.png"))) is { } icon)
            Window.SetIcon(icon);
        Graphics = new DesktopGraphicsDevice { Quality = quality, Overlays = { new UiOverlay() } };
        Platform = new HostPlatform
        {
            Device = new DesktopDevice(),
            Folders = folders,
            Input = new DesktopInput(),
            LogFile = log,
            Graphics = Graphics,
            Preferences = preferences,
            Sound = new DesktopSound(),
            Web = network,
            Window = Window,
        };
    }

    public HostPlatform Platform { get; }

    public DesktopGraphicsDevice Graphics { get; }

    public DesktopWindow Window { get; }

    public void Dispose()
    {
        // The log closes last, so it is still open while the network and window shut down.
        network.Dispose();
        Window.Dispose();
        log.Dispose();
    }
}
