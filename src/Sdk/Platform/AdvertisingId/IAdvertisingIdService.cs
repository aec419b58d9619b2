using System.Threading.Tasks;
using Norvella.Privacy;

namespace Norvella.AdvertisingId;

/// <summary>The device's advertising identifier, and whether the player lets it be used.</summary>
[ServiceIdentifyingType]
public interface IAdvertisingIdService : ICoreService
{
    event Action<ConsentStatus>? ConsentStatusChanged;

    Task<AdvertisingIdInfo> GetAdvertisingIdInfoAsync();

    /// <summary>Returns the consent status from the last fetch; Unknown before the first.</summary>
    ConsentStatus GetCachedConsentStatus();
}
