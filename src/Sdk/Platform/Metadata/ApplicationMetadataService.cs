/*
 * Supplies the privacy policy and terms URLs for the current language, along with the app's
 * identifier. Initialize loads the configuration; each getter then looks for an entry in that
 * language, falls back to the general URL and, on request, adds the mobile layout.
 */
using Driftrow.Engine;

namespace Norvella.ApplicationMetadata;

[RequiredServices]
public sealed class ApplicationMetadataService : CoreService, IApplicationMetadataService
{
    private const string MobileViewUrlSuffix = "?layout=mobile";

    /// <summary>
    /// Starts as a default node so that getters called before Initialize don't meet a null.
    /// </summary>
    private ApplicationMetadataConfigNode configNode = new();

    public string StoreApplicationIdentifier { get; private set; } = "";

    public string GetPrivacyPolicyUrl() => GetPrivacyPolicyUrl(shouldGetMobileView: false);

    public string GetPrivacyPolicyUrl(bool shouldGetMobileView) =>
        WithLayout(FindLocalized()?.privacyPolicyUrl ?? configNode.privacyPolicyUrl, shouldGetMobileView);

    public string GetTermsOfServiceUrl() => GetTermsOfServiceUrl(shouldGetMobileView: false);

    public string GetTermsOfServiceUrl(bool shouldGetMobileView) =>
        WithLayout(FindLocalized()?.termsOfServiceUrl ?? configNode.termsOfServiceUrl, shouldGetMobileView);

    protected override void Initialize()
    {
        StoreApplicationIdentifier = AppInfo.Identifier;
        configNode = Core.Config.GetDeserializedPropertyTree<ApplicationMetadataConfigNode>(ApplicationMetadataConfigNode.ConfigKey);
    }

    protected override void Deinitialize() { }

    /// <summary>
    /// The suffix starts its own query string, so configured URLs must not contain one: "terms"
    /// becomes "terms?layout=mobile".
    /// </summary>
    private static string WithLayout(string url, bool isMobile) => isMobile ? url + MobileViewUrlSuffix : url;

    private LocalizedPrivacyPolicyUrls? FindLocalized()
    {
        var language = SystemLocaleProvider.CultureInfo.TwoLetterISOLanguageName;
        // Case is ignored, so "de" finds an entry for "DE"; the first match wins.
        return configNode.localizedUrls.Find(urls => string.Equals(urls.isoLanguageCode, language, StringComparison.OrdinalIgnoreCase));
    }
}
