using System.Globalization;
using System.IO;
using System.Net.Http;
using System.Runtime.InteropServices;
using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.Engine.Desktop;
using Driftrow.Engine.Desktop.Input;
using Driftrow.Engine.Desktop.Sound;
using Driftrow.Engine.Desktop.Ui;
using Driftrow.Engine.Desktop.Window;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Storage;
using Driftrow.StandIns;
using Norvella;

namespace Driftrow;

internal static class Program
{
    private static int Main(string[] arguments)
    {
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;
        if (!Display.IsThere())
        {
            Console.Error.WriteLine("Driftrow needs a display. Without one, ./play starts it on a virtual screen.");
            return 1;
        }

        var options = LaunchOptions.Read(arguments);
        var folders = Folders.OfPlayer("Driftrow");
        var preferences = new PreferenceFile(folders.UserData);
        if (preferences.IsInUse())
        {
            Console.Error.WriteLine("Driftrow is running already. Two at once would overwrite each other's progress.");
            return 1;
        }

        using var log = new LogFile(folders.Logs);
        var quality = Display.HasGraphicsProcessor() ? PictureQuality.High : PictureQuality.Medium;
        using var window = new DesktopWindow("Driftrow", Path.Combine(folders.UserData, "window.json"), quality.SmoothEdges);
        using var network = new SocketsHttpHandler();
        var picture = new DesktopPicture { Quality = quality, Overlays = { new UiOverlay() } };
        var host = new Host(new HostBorders
        {
            Device = new DesktopDevice(),
            Folders = folders,
            Input = new DesktopInput(),
            LogFile = log,
            Picture = picture,
            Preferences = preferences,
            Sound = new DesktopSound(),
            Web = network,
            Window = window,
        });
        // Held from now on, so that a second copy notices.
        host.Get<PreferenceBook>();
        host.Log.ShowsDetails = options.LogsDetails;
        Phone.Connect();
        SdkStartUp.Begin();
        SceneCatalog.Register();
        Scenes.Load(SceneCatalog.First);
        if (options.PicturePath != null) Photographer.Start(picture, options.PicturePath, options.PictureAfter);
        using var logout = QuitAt(PosixSignal.SIGTERM, host);
        using var interrupt = QuitAt(PosixSignal.SIGINT, host);
        DesktopLoop.Run(host, window);
        return 0;
    }

    /// <summary>A logout or Ctrl+C ends the game as its close button does, so that nothing is lost.</summary>
    private static PosixSignalRegistration QuitAt(PosixSignal signal, Host host) => PosixSignalRegistration.Create(signal, context =>
    {
        context.Cancel = true;
        host.AskToQuit();
    });
}
