using KyrraSDK.Interfaces;

/// <summary>A haptics handler that does nothing: the rewards screens do not vibrate in this game.</summary>
public sealed class KyrraHapticHandler : IHapticHandler
{
    public void PlayLightHaptic() { }

    public void PlayMediumHaptic() { }

    public void PlayHeavyHaptic() { }

    public void PlaySuccessHaptic() { }
}
