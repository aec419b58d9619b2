using System.Diagnostics;

namespace Driftrow.Engine;

/// <summary>Opens an address in the system's default application.</summary>
public static class SystemOpener
{
    public static void Open(Uri address) => Process.Start(Command(address.AbsoluteUri))?.Dispose();

    /// <summary>Builds the command. The address is a single argument and never passes through a shell.</summary>
    private static ProcessStartInfo Command(string address)
    {
        // UseShellExecute looks up the default application on Windows; it runs no command interpreter.
        if (OperatingSystem.IsWindows())
            return new ProcessStartInfo(address) { UseShellExecute = true };
        return new ProcessStartInfo(OperatingSystem.IsMacOS() ? "open" : "xdg-open", [address]);
    }
}
