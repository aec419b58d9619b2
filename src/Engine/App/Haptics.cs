namespace Driftrow.Engine;

/// <summary>Pulses that the player feels, where the machine has them.</summary>
public static class Haptics
{
    public static void Play(HapticKind kind)
    {
        if (kind != HapticKind.None)
            Host.Current.Platform.Device.Pulse(kind);
    }
}
