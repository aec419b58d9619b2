using System.IO;
using System.Runtime.InteropServices;

namespace Driftrow.Engine.Desktop.Window;

/// <summary>Checks the machine's graphics support before a window opens. Without a display Raylib would end the process.</summary>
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

    /// <summary>Whether the machine has a GPU. Without one, rendering is done in software and multisampling is very slow.</summary>
    public static bool HasGpu() =>
        !OperatingSystem.IsLinux() || File.Exists("/dev/dri/renderD128") || File.Exists("/dev/nvidia0") || File.Exists("/dev/dxg");

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);
}
