namespace Norvella.ApplicationMetadata;

/// <summary>The privacy policy and terms of service URLs for one language.</summary>
public sealed class LocalizedPrivacyPolicyUrls
{
    /// <summary>A two-letter ISO 639 language code.</summary>
    public string isoLanguageCode = "";
    public string privacyPolicyUrl = "";
    public string termsOfServiceUrl = "";
}
