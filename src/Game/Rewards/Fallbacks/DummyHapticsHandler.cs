/*
 * Writes a line to the log for each kind of haptic instead of vibrating, so requests can be
 * followed there.
 */
using KyrraSDK.Interfaces;

/// <summary>A haptics handler that only logs.</summary>
public sealed class DummyHapticsHandler : IHapticHandler
{
    public void PlayLightHaptic() => EngineLog.Info("fake light haptic...");

    public void PlayMediumHaptic() => EngineLog.Info("fake medium haptic...");

    public void PlayHeavyHaptic() => EngineLog.Info("fake heavy haptic...");

    public void PlaySuccessHaptic() => EngineLog.Info("fake success haptic...");
}
