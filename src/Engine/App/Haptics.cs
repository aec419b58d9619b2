namespace Driftrow.Engine;

/// <summary>Haptic feedback, on devices that support it.</summary>
public static class Haptics
{
    public static void Play(HapticKind kind)
    {
        if (kind != HapticKind.None)
            Host.Current.Platform.Device.Pulse(kind);
    }
}
