using System.Numerics;
using Driftrow.Engine.Graphics;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.Window;

/// <summary>The game's window. Only its own close button closes it, never a key.</summary>
public sealed class DesktopWindow : IWindow, IDisposable
{
    internal const int MinimumSide = 240;

    /// <summary>The default window height as a fraction of the screen's, leaving space for the task bar and title bar.</summary>
    private const float DefaultHeightFraction = 0.88f;

    private readonly string? placementFile;
    private bool isFullScreen;
    private WindowPlacement? windowedPlacement;

    /// <param name="title">The text of the title bar.</param>
    /// <param name="placementFile">The file that stores the window's size and position; null for tools.</param>
    /// <param name="smoothEdges">Whether to use 4x multisampling.</param>
    /// <param name="size">A fixed size in pixels, instead of the remembered or usual one.</param>
    public DesktopWindow(string title, string? placementFile = null, bool smoothEdges = false, (int Width, int Height)? size = null)
    {
        this.placementFile = placementFile;
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(
            ConfigFlags.ResizableWindow
                | ConfigFlags.HiddenWindow
                | ConfigFlags.VSyncHint
                // Without this Raylib blocks while the window is minimised, and the game could not be notified.
                | ConfigFlags.AlwaysRunWindow
                | (smoothEdges ? ConfigFlags.Msaa4xHint : 0)
                // On other systems window sizes are already in pixels.
                | (OperatingSystem.IsMacOS() ? ConfigFlags.HighDpiWindow : 0)
        );
        var (width, height) = size ?? (540, 960);
        Raylib.InitWindow(width, height, title);
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(MinimumSide, MinimumSide);
        if (size == null)
            RestorePlacement();
        Show();
    }

    public Vector2 Size => new(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    public bool IsFullScreen
    {
        get => isFullScreen;
        set
        {
            if (isFullScreen == value)
                return;
            if (value)
                SavePlacement();
            isFullScreen = value;
            Raylib.ToggleBorderlessWindowed();
            // Some window managers ignore Raylib's own restore request, which it sends before the window has its border back.
            if (!value && windowedPlacement != null)
                Move(windowedPlacement);
        }
    }

    public bool IsMinimised => Raylib.IsWindowMinimized();

    public bool HasFocus => Raylib.IsWindowFocused();

    public bool WantsToClose => Raylib.WindowShouldClose();

    /// <summary>Sets the icon shown in the title bar and task bar.</summary>
    public unsafe void SetIcon(Texture icon)
    {
        fixed (uint* pixels = icon.Pixels)
        {
            Raylib.SetWindowIcon(
                new Image
                {
                    Data = pixels,
                    Width = icon.Width,
                    Height = icon.Height,
                    Mipmaps = 1,
                    Format = PixelFormat.UncompressedR8G8B8A8,
                }
            );
        }
    }

    public void Dispose()
    {
        SavePlacement();
        Raylib.CloseWindow();
    }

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

    private static void Move(WindowPlacement placement)
    {
        Raylib.SetWindowSize(placement.width, placement.height);
        Raylib.SetWindowPosition(placement.x, placement.y);
    }

    /// <summary>Shows the window, filled with the colour of the sea until the first frame is ready.</summary>
    private static void Show()
    {
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        Raylib.BeginDrawing();
        Raylib.ClearBackground(new Raylib_cs.Color(63, 193, 212, 255));
        Raylib.EndDrawing();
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
