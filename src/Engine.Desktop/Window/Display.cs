using System.IO;
using System.Runtime.InteropServices;

namespace Driftrow.Engine.Desktop.Window;

/// <summary>Whether a window can open at all. The drawing library would end the process where there is no display.</summary>
public static partial class Display
{
    public static bool IsAvailable()
    {
        if (!OperatingSystem.IsLinux())
            return true;
        try
        {
            var connection = XOpenDisplay(0);
            if (connection == 0)
                return false;
            _ = XCloseDisplay(connection);
            return true;
        }
        catch (DllNotFoundException)
        {
            return false;
        }
    }

    /// <summary>Whether a graphics processor draws, and not the main one in its place, which smooth edges would slow down much.</summary>
    public static bool HasGpu() =>
        !OperatingSystem.IsLinux() || File.Exists("/dev/dri/renderD128") || File.Exists("/dev/nvidia0") || File.Exists("/dev/dxg");

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);
}
