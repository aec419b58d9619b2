using Driftrow.Engine.Input;

namespace Driftrow.Engine.Desktop.Window;

/// <summary>The keys that belong to the window and not to the game.</summary>
internal sealed class WindowKeys(DesktopWindow window) : IHostService
{
    void IHostService.OnInput()
    {
        if (Keys.WentDown(Key.F11))
            window.IsFullScreen = !window.IsFullScreen;
    }
}
