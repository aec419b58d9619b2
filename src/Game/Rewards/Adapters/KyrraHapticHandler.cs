using KyrraSDK.Interfaces;

/// <summary>The game wants no vibration from the rewards screens.</summary>
public sealed class KyrraHapticHandler : IHapticHandler
{
    public void PlayLightHaptic() { }

    public void PlayMediumHaptic() { }

    public void PlayHeavyHaptic() { }

    public void PlaySuccessHaptic() { }
}
