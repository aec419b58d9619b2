using System.Numerics;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.Window;

public sealed partial class DesktopWindow
{
    /// <summary>The default window height as a fraction of the screen's, leaving space for the task bar and title bar.</summary>
    private const float DefaultHeightFraction = 0.88f;

    private WindowPlacement? windowedPlacement;

    /// <summary>Restores the saved position and size, or centres a portrait window of nearly the screen's height.</summary>
    private void RestorePlacement()
    {
        var saved = placementFile == null ? null : WindowPlacement.Read(placementFile);
        if (saved != null && IsOnAScreen(saved))
        {
            Move(saved);
            if (!saved.fullScreen)
                return;
            // A hidden window doesn't report its position yet, so keep the saved one.
            windowedPlacement = saved;
            isFullScreen = true;
            Raylib.ToggleBorderlessWindowed();
            return;
        }

        var screen = Raylib.GetCurrentMonitor();
        var screenWidth = Raylib.GetMonitorWidth(screen);
        var screenHeight = Raylib.GetMonitorHeight(screen);
        var height = Math.Max(MinimumSide, (int)(screenHeight * DefaultHeightFraction));
        var width = Math.Clamp(height * 9 / 16, MinimumSide, Math.Max(MinimumSide, screenWidth));
        Raylib.SetWindowSize(width, height);
        var corner = Raylib.GetMonitorPosition(screen) + new Vector2((screenWidth - width) / 2, (screenHeight - height) / 2);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }

    private static void Move(WindowPlacement placement)
    {
        Raylib.SetWindowSize(placement.width, placement.height);
        Raylib.SetWindowPosition(placement.x, placement.y);
    }

    /// <summary>Whether the saved rectangle still fits on a connected monitor, with its title bar reachable.</summary>
    private static bool IsOnAScreen(WindowPlacement placement)
    {
        for (var screen = 0; screen < Raylib.GetMonitorCount(); screen++)
        {
            var corner = Raylib.GetMonitorPosition(screen);
            var (width, height) = (Raylib.GetMonitorWidth(screen), Raylib.GetMonitorHeight(screen));
            var middle = placement.x + (placement.width / 2);
            var isTitleBarOnScreen = middle > corner.X && middle < corner.X + width && placement.y >= corner.Y;
            if (isTitleBarOnScreen && placement.width <= width && placement.y + placement.height <= corner.Y + height)
                return true;
        }

        return false;
    }

    private void SavePlacement()
    {
        if (!isFullScreen || windowedPlacement == null)
        {
            var corner = Raylib.GetWindowPosition();
            windowedPlacement = new WindowPlacement
            {
                x = (int)corner.X,
                y = (int)corner.Y,
                width = Raylib.GetScreenWidth(),
                height = Raylib.GetScreenHeight(),
            };
        }

        if (placementFile == null)
            return;
        windowedPlacement.fullScreen = isFullScreen;
        windowedPlacement.Write(placementFile);
    }
}
