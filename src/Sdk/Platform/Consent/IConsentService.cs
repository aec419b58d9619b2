using System.Threading.Tasks;

namespace Norvella.Privacy;

/// <summary>The player's consents, and the way to ask for them.</summary>
[ServiceIdentifyingType]
public interface IConsentService : ICoreService
{
    /// <summary>Raised once for each type that an answer touched.</summary>
    event Action<ConsentType>? ConsentChanged;

    /// <summary>Raised once for each consent of an answer, with its type, service identifier and status.</summary>
    event Action<ConsentType, string, ConsentStatus>? ConsentStatusChanged;

    event Action<string>? AskForConsentFailed;

    /// <param name="consentType">One single type.</param>
    IReadOnlyCollection<Consent> GetConsents(ConsentType consentType);

    ConsentStatus GetConsentStatus(string serviceIdentifier);

    /// <summary>Whether the player has been asked for every one of the types.</summary>
    bool DidAskForConsent(ConsentType consentType);

    Task<ConsentViewResult> AskForConsentAsync(ConsentType consentType);

    Task<ConsentViewResult> OpenConsentManagementAsync();
}
