using Driftrow.Engine;

namespace Driftrow.StandIns.Device;

/// <summary>
/// Reports the window as a screen with the configured diagonal. With its real DPI, every monitor would count as a tablet.
/// </summary>
public sealed class PhoneDisplay(PhoneSettings.DisplaySettings settings)
{
    public PhoneDisplay GetDefaultDisplay() => this;

    public void GetMetrics(DisplayMetrics metrics)
    {
        metrics.Xdpi = Host.Current.Platform.Window.Size.Length() / settings.diagonalInches;
        metrics.Ydpi = metrics.Xdpi;
    }
}
