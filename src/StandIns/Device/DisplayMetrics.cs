namespace Driftrow.StandIns.Device;

/// <summary>The screen's pixels per inch, which <see cref="PhoneDisplay.GetMetrics"/> fills in.</summary>
public sealed class DisplayMetrics
{
    public float Xdpi { get; set; }

    public float Ydpi { get; set; }
}
