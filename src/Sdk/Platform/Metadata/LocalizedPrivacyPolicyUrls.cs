namespace Norvella.ApplicationMetadata;

/// <summary>The addresses for players of one language.</summary>
public sealed class LocalizedPrivacyPolicyUrls
{
    /// <summary>Two letters of ISO 639.</summary>
    public string isoLanguageCode = "";
    public string privacyPolicyUrl = "";
    public string termsOfServiceUrl = "";
}
