/// <summary>Pulses that the player feels.</summary>
public static class HapticUtil
{
    public static void Haptic(HapticKind kind = HapticKind.Selection) { } // TODO

    /// <summary>A pulse, unless one of these came less than <paramref name="frequency"/> seconds of game time ago.</summary>
    public static void LimitedHaptic(float frequency = 0.2f, HapticKind kind = HapticKind.Selection) { } // TODO

    public static void SuccessHaptic(HapticKind kind = HapticKind.Success) { } // TODO
}
