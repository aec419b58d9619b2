using System.Threading.Tasks;

namespace Norvella.Privacy;

/// <summary>Stores the player's consents and asks for them.</summary>
[ServiceIdentifyingType]
public interface IConsentService : ICoreService
{
    /// <summary>Raised once for each consent type in a view's result.</summary>
    event Action<ConsentType>? ConsentChanged;

    /// <summary>Raised once for each consent in a view's result, with its type, service identifier and status.</summary>
    event Action<ConsentType, string, ConsentStatus>? ConsentStatusChanged;

    event Action<string>? AskForConsentFailed;

    /// <param name="consentType">A single type, not a combination of flags.</param>
    IReadOnlyCollection<Consent> GetConsents(ConsentType consentType);

    ConsentStatus GetConsentStatus(string serviceIdentifier);

    /// <summary>Whether the player has been asked for every one of the types.</summary>
    bool DidAskForConsent(ConsentType consentType);

    Task<ConsentViewResult> AskForConsentAsync(ConsentType consentType);

    Task<ConsentViewResult> OpenConsentManagementAsync();
}
