using System.Threading.Tasks;
using Norvella.AdvertisingId;

namespace Norvella.Privacy;

/// <summary>A consent view without UI: it reads the advertising identifier consent from the phone's settings.</summary>
public sealed class AdvertisingIdentifierConsentView : IConsentView
{
    public ConsentType SupportedConsentTypes => ConsentType.AdvertisingIdentifier;

    public bool SupportsConsentManagement => false;

    public async Task<ConsentViewResult> Show()
    {
        // The SDK may have stopped while the view before this one waited for the player.
        if (Core.GetService<IAdvertisingIdService>() is not { } service)
            return new ConsentViewResult("The advertising identifier service is not available.");
        var info = await service.GetAdvertisingIdInfoAsync();
        return new ConsentViewResult([new Consent(ConsentType.AdvertisingIdentifier, info.ConsentStatus)]);
    }

    public Task<ConsentViewResult> ShowLegalConsentManagement() =>
        throw new NotImplementedException("The phone has a screen of its own for the advertising identifier.");
}
