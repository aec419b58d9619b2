using System.Globalization;
using System.Runtime.InteropServices;
using Driftrow.Engine;
using Driftrow.Engine.Desktop;
using Driftrow.Engine.Desktop.Window;
using Driftrow.Engine.Storage;

namespace Driftrow;

internal static class Program
{
    private static int Main(string[] arguments)
    {
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;
        if (!Display.IsAvailable())
        {
            Console.Error.WriteLine("Driftrow needs a display. Without one, ./play starts it on a virtual screen.");
            return 1;
        }

        WarmUp.Begin();
        var options = LaunchOptions.Read(arguments);
        var folders = Folders.OfPlayer("Driftrow");
        var preferences = new PreferenceFile(folders.UserData);
        if (preferences.IsInUse())
        {
            Console.Error.WriteLine("Driftrow is running already. Two at once would overwrite each other's progress.");
            return 1;
        }

        using var machine = new DesktopPlatform(folders, preferences);
        var host = new Host(machine.Platform);
        // Held from now on, so that a second copy notices.
        host.Get<PreferenceCache>();
        host.Log.ShowsDetails = options.LogsDetails;
        AppStart.Run(new AppOptions { ShowsConsentDialog = !options.IsUnattended, Link = options.Link });
        if (options.PicturePath != null) ScreenshotAndQuit.Start(machine.Graphics, options.PicturePath, options.PictureAfter);
        if (options.TellsStart) StartTimer.Begin();
        using var logout = QuitAt(PosixSignal.SIGTERM, host);
        using var interrupt = QuitAt(PosixSignal.SIGINT, host);
        DesktopLoop.Run(host, machine.Window);
        return 0;
    }

    /// <summary>A logout or Ctrl+C ends the game as its close button does, so that nothing is lost.</summary>
    private static PosixSignalRegistration QuitAt(PosixSignal signal, Host host) => PosixSignalRegistration.Create(signal, context =>
    {
        context.Cancel = true;
        host.AskToQuit();
    });
}
