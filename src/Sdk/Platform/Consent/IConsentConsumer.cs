namespace Norvella.Privacy;

/// <summary>A module that exposes whether it has consent to process the player's data.</summary>
public interface IConsentConsumer
{
    event Action<bool>? HasConsentChanged;

    bool HasConsent { get; }
}
