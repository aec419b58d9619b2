using Driftrow.Engine.Input;

namespace Driftrow.Engine.Desktop.Window;

/// <summary>Handles the window's keyboard shortcut: F11 toggles full screen.</summary>
internal sealed class WindowKeys(DesktopWindow window) : IHostService
{
    void IHostService.OnInput()
    {
        if (Keys.WentDown(Key.F11))
            window.IsFullScreen = !window.IsFullScreen;
    }
}
