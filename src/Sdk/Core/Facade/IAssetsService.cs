/*
 * Identifies the assets service, which downloads files on demand.
 */
namespace Norvella.Assets;

/// <summary>Files that are not shipped with the app.</summary>
[ServiceTypeKey("servicesFacade/servicesConfig/assetsServiceType", "Norvella.Assets.AssetsService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IAssetsService : ICoreService
{
    /// <summary>
    /// Returns nothing: the outcome arrives through the optional callbacks, and success and failure
    /// both hand over the request.
    /// </summary>
    void DownloadTemporaryResource(
        string? url, uint version, Action<float>? progress, Action<IAssetFileDownloadRequest>? succeeded, Action<IAssetFileDownloadRequest>? failed);
}
