/*
 * Starts the desktop program and turns the outcome into an exit code: 0 after a normal quit, 1
 * without a display or after an expected start-up error. Main fixes the culture and handles
 * errors. Play takes the instance lock, creates the platform and host, starts the app, adds the
 * helpers that the options ask for and then runs the loop.
 */
using System.Globalization;
using System.IO;
using System.Runtime.ExceptionServices;
using System.Runtime.InteropServices;
using Driftrow.Content.Tables;
using Driftrow.Engine;
using Driftrow.Engine.Desktop;
using Driftrow.Engine.Desktop.Window;
using Driftrow.Engine.Storage;
using Driftrow.Engine.Ui;

namespace Driftrow;

internal static class Program
{
    private static int Main(string[] arguments)
    {
        // Numbers are read and written the same way on every system, such as 1.5 and not 1,5. The
        // default thread cultures extend this to threads that are started later.
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;
        CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.InvariantCulture;
        if (!Display.IsAvailable())
        {
            Console.Error.WriteLine("Driftrow needs a display. Without one, ./play starts it on a virtual screen.");
            return 1;
        }

        try
        {
            Play(LaunchOptions.Parse(arguments));
            return 0;
        }
        catch (Exception error)
            when (error is IOException or UnauthorizedAccessException or InvalidDataException or FormatException or TableException)
        {
            // Only the exception types in the filter get this short message; others, such as a
            // programming error, end the process with their stack trace.
            Console.Error.WriteLine($"Driftrow can't start. {error.Message}");
            return 1;
        }
    }

    private static void Play(LaunchOptions options)
    {
        var folders = Folders.OfPlayer("Driftrow");
        // Disposal runs in reverse order, so the lock is held until the platform has closed.
        // Acquire may return null for a read-only folder, which using accepts.
        using var instanceLock = SingleInstanceLock.Acquire(folders.UserData);
        using var desktop = new DesktopPlatform(folders, new PreferenceFile(folders.UserData));
        // Must precede the Get calls and AppStart.Run, which rely on a host.
        var host = new Host(desktop.Platform);
        host.Log.ShowsDetails = options.LogsDetails;
        // Loaded here so that an unreadable file aborts the start, instead of failing in every component that uses it.
        host.Get<FontLibrary>().Load();
        host.Get<PreferenceCache>();
        // A partly built scene is unplayable and must not save anything.
        host.Scenes.BuildFailed += ExceptionDispatchInfo.Throw;
        AppStart.Run(new AppOptions { ShowsConsentDialog = !options.IsUnattended, Link = options.Link });
        if (options.ScreenshotPath != null)
            ScreenshotAndQuit.Start(desktop.Graphics, options.ScreenshotPath, options.ScreenshotDelaySeconds);
        if (options.ReportsState)
            StateReporter.Start();
        if (options.ReportsStartTime)
            StartTimer.Begin();
        // Registered before the loop and disposed after it, so signals are handled for as long as
        // the game runs.
        using var logout = QuitOnSignal(PosixSignal.SIGTERM, host);
        using var hangUp = QuitOnSignal(PosixSignal.SIGHUP, host);
        using var interrupt = QuitOnSignal(PosixSignal.SIGINT, host);
        DesktopLoop.Run(host, desktop.Window);
    }

    /// <summary>Quits normally on a signal (logout, closed terminal, Ctrl+C), so that no progress is lost.</summary>
    private static PosixSignalRegistration QuitOnSignal(PosixSignal signal, Host host) =>
        PosixSignalRegistration.Create(
            signal,
            context =>
            {
                // Cancels the default action, which would end the process at once. The loop can
                // then finish and Play's using declarations are disposed.
                context.Cancel = true;
                host.RequestQuit();
            }
        );
}
