using System.Threading.Tasks;
using Norvella.AdvertisingId;

namespace Norvella.Privacy;

/// <summary>Asks nobody: the player decides on the advertising identifier in the phone's own settings.</summary>
public sealed class AdvertisingIdentifierConsentView : IConsentView
{
    public ConsentType SupportedConsentTypes => ConsentType.AdvertisingIdentifier;

    public bool SupportsConsentManagement => false;

    public async Task<ConsentViewResult> Show()
    {
        var info = await Core.GetService<IAdvertisingIdService>()!.GetAdvertisingIdInfoAsync();
        return new ConsentViewResult([new Consent(ConsentType.AdvertisingIdentifier, info.ConsentStatus)]);
    }

    public Task<ConsentViewResult> ShowLegalConsentManagement() =>
        throw new NotImplementedException("The phone has a screen of its own for the advertising identifier.");
}
