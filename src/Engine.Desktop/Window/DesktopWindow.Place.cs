using System.Numerics;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.Window;

public sealed partial class DesktopWindow
{
    /// <summary>The default window height as a fraction of the screen's, leaving space for the task bar and title bar.</summary>
    private const float UsualHeight = 0.88f;

    private WindowPlacement? upright;

    /// <summary>Restores the saved position and size, or centres a portrait window of nearly the screen's height.</summary>
    private void Place()
    {
        var known = memory == null ? null : WindowPlacement.Read(memory);
        if (known != null && IsOnAScreen(known))
        {
            Move(known);
            if (!known.fullScreen)
                return;
            // A hidden window doesn't report its position yet, so keep the saved one.
            upright = known;
            isFullScreen = true;
            Raylib.ToggleBorderlessWindowed();
            return;
        }

        var screen = Raylib.GetCurrentMonitor();
        var screenWidth = Raylib.GetMonitorWidth(screen);
        var screenHeight = Raylib.GetMonitorHeight(screen);
        var height = Math.Max(MinimumSide, (int)(screenHeight * UsualHeight));
        var width = Math.Clamp(height * 9 / 16, MinimumSide, Math.Max(MinimumSide, screenWidth));
        Raylib.SetWindowSize(width, height);
        var corner = Raylib.GetMonitorPosition(screen) + new Vector2((screenWidth - width) / 2, (screenHeight - height) / 2);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }

    private static void Move(WindowPlacement place)
    {
        Raylib.SetWindowSize(place.width, place.height);
        Raylib.SetWindowPosition(place.x, place.y);
    }

    /// <summary>Whether the saved rectangle still fits on a connected monitor, with its title bar reachable.</summary>
    private static bool IsOnAScreen(WindowPlacement place)
    {
        for (var screen = 0; screen < Raylib.GetMonitorCount(); screen++)
        {
            var corner = Raylib.GetMonitorPosition(screen);
            var (width, height) = (Raylib.GetMonitorWidth(screen), Raylib.GetMonitorHeight(screen));
            var middle = place.x + (place.width / 2);
            var isHeld = middle > corner.X && middle < corner.X + width && place.y >= corner.Y;
            if (isHeld && place.width <= width && place.y + place.height <= corner.Y + height)
                return true;
        }

        return false;
    }

    private void Remember()
    {
        if (!isFullScreen || upright == null)
        {
            var corner = Raylib.GetWindowPosition();
            upright = new WindowPlacement
            {
                x = (int)corner.X,
                y = (int)corner.Y,
                width = Raylib.GetScreenWidth(),
                height = Raylib.GetScreenHeight(),
            };
        }

        if (memory == null)
            return;
        upright.fullScreen = isFullScreen;
        upright.Write(memory);
    }
}
