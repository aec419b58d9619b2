/*
 * Builds each service from the same options and returns new instances on every call, so a service
 * missing from this list is not created here.
 */
namespace Driftrow.Backend;

/// <summary>The services that the backend hosts.</summary>
public static class ServiceCatalog
{
    public static IReadOnlyList<BackendService> Create(BackendOptions options) =>
        [
            new Configuration.ConfigurationService(options),
            new RemoteAssets.RemoteAssetsService(options),
            new Creatives.CreativesService(options),
            new CrossPromotion.CrossPromotionService(options),
            new CrossPromotion.StorePageService(options),
            new Installer.InstallerService(options),
            new Rewards.RewardsService(options),
        ];
}
