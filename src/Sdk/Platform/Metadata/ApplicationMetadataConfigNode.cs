/*
 * Stores the privacy policy and terms URLs with their localized variants, the store id and the
 * endpoint for attribution reports. UpgradeVersion replaces a retired endpoint with the current
 * default.
 */
namespace Norvella.ApplicationMetadata;

public sealed class ApplicationMetadataConfigNode : ConfigNode, IVersionedConfigNode
{
    public const string ConfigKey = "core_applicationMetadata";
    public const string DefaultAssetName = "Application Metadata Config Node";

    // The desktop app sends no attribution reports, so these URLs are placeholders.
    private const string DefaultReportEndpoint = "https://reports.attribution.example/";
    private static readonly string[] retiredReportEndpoints = ["https://skan.norvella.example/", "https://reports.norvella.example/"];

    public string termsOfServiceUrl = "";

    [HighlightIfNullOrEmpty]
    public string privacyPolicyUrl = "";
    public List<LocalizedPrivacyPolicyUrls> localizedUrls = [];

    [DontSerializeToConfig]
    public string advertisingAttributionReportEndpoint = DefaultReportEndpoint;

    [DontSerializeToConfig]
    public string appStoreId = "";

    public override string Key => ConfigKey;

    public bool UpgradeVersion()
    {
        // The match is exact, including case and the trailing slash, so a custom endpoint stays as
        // it is. A second run returns false, because the default is not among the retired
        // endpoints.
        if (!retiredReportEndpoints.Contains(advertisingAttributionReportEndpoint))
            return false;
        advertisingAttributionReportEndpoint = DefaultReportEndpoint;
        return true;
    }
}
