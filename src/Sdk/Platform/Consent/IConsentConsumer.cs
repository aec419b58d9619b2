namespace Norvella.Privacy;

/// <summary>A module that tells whether it may work on the player's data.</summary>
public interface IConsentConsumer
{
    event Action<bool>? HasConsentChanged;

    bool HasConsent { get; }
}
