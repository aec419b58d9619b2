using System.ComponentModel;
using System.Diagnostics;
using System.IO;
using System.Threading;
using System.Threading.Tasks;

namespace Driftrow.Engine;

/// <summary>Opens an address in the system's default application.</summary>
public static class SystemOpener
{
    private static readonly TimeSpan exitTimeout = TimeSpan.FromSeconds(10);

    /// <exception cref="Win32Exception">There is no program that opens addresses.</exception>
    /// <exception cref="IOException">The system's opener reported an error, as when no browser is installed.</exception>
    public static async Task Open(Uri address)
    {
        using var process = Process.Start(Command(address.AbsoluteUri));
        if (process == null || OperatingSystem.IsWindows())
            return;
        using var timeout = new CancellationTokenSource(exitTimeout);
        try
        {
            await process.WaitForExitAsync(timeout.Token);
        }
        catch (OperationCanceledException)
        {
            // The opener has become the browser.
            return;
        }

        if (process.ExitCode != 0)
            throw new IOException($"The system's opener ended with code {process.ExitCode}.");
    }

    /// <summary>Builds the command. The address is a single argument and never passes through a shell.</summary>
    private static ProcessStartInfo Command(string address)
    {
        // UseShellExecute looks up the default application on Windows; it runs no command interpreter.
        if (OperatingSystem.IsWindows())
            return new ProcessStartInfo(address) { UseShellExecute = true };
        return new ProcessStartInfo(OperatingSystem.IsMacOS() ? "open" : "xdg-open", [address]);
    }
}
