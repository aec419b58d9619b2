using Driftrow.Engine;

namespace Driftrow.StandIns.Device;

/// <summary>The phone's screen: the window, at the diagonal that the settings give. Measured truly, every monitor would be a tablet.</summary>
public sealed class PhoneDisplay(PhoneSettings.DisplaySettings settings)
{
    public PhoneDisplay GetDefaultDisplay() => this;

    public void GetMetrics(DisplayMetrics metrics)
    {
        metrics.Xdpi = Host.Current.Platform.Window.Size.Length() / settings.diagonalInches;
        metrics.Ydpi = metrics.Xdpi;
    }
}
