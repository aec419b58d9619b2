/// <summary>Plays haptic feedback, unless the player has turned it off.</summary>
public static class HapticUtil
{
    private const int SuccessPulses = 6;
    private const float SuccessPulseInterval = 0.25f;

    private static readonly PerHost<double> lastLimitedHaptic = new();

    public static void Haptic(HapticKind kind = HapticKind.Selection)
    {
        if (Preferences.GetInt("haptics_enabled", 1) == 1)
            Haptics.Play(kind);
    }

    /// <summary>Plays a pulse, unless this method played one less than <paramref name="frequency"/> seconds of game time ago.</summary>
    public static void LimitedHaptic(float frequency = 0.2f, HapticKind kind = HapticKind.Selection)
    {
        if (Clock.Time - lastLimitedHaptic.Value < frequency)
            return;
        lastLimitedHaptic.Value = Clock.Time;
        Haptic(kind);
    }

    public static void SuccessHaptic(HapticKind kind = HapticKind.Success)
    {
        for (var i = 0; i < SuccessPulses; i++)
            CInvoker.InvokeDelayed(() => Haptic(kind), i * SuccessPulseInterval);
    }
}
