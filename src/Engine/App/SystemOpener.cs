using System.Diagnostics;

namespace Driftrow.Engine;

/// <summary>Hands an address to the program that the player uses for it.</summary>
public static class SystemOpener
{
    public static void Open(Uri address) => Process.Start(Command(address.AbsoluteUri))?.Dispose();

    /// <summary>The address is one argument of a program, and never passes a shell that could read more into it.</summary>
    private static ProcessStartInfo Command(string address)
    {
        // What Windows calls its shell here is the table of programs for addresses, not an interpreter.
        if (OperatingSystem.IsWindows())
            return new ProcessStartInfo(address) { UseShellExecute = true };
        return new ProcessStartInfo(OperatingSystem.IsMacOS() ? "open" : "xdg-open", [address]);
    }
}
