/*
 * Lets the client request light, medium, heavy and success vibrations.
 */
namespace KyrraSDK.Interfaces;

/// <summary>Plays vibration pulses.</summary>
public interface IHapticHandler
{
    void PlayLightHaptic();

    void PlayMediumHaptic();

    void PlayHeavyHaptic();

    void PlaySuccessHaptic();
}
