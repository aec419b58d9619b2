/*
 * Converts the consent platform's list of services into legal consents: an entry with templateId
 * "abc" and status true becomes a granted consent for "abc", one with status false a denied
 * consent, and a missing list an empty result.
 */
namespace Norvella.Privacy.Usercentrics;

/// <summary>The JSON format of the consent platform's response.</summary>
public sealed class UsercentricsResponse
{
    public bool shouldCollectConsent;
    public List<ServiceConsent>? consents;

    public ConsentViewResult ToResult() =>
        new(
            (consents ?? []).ConvertAll(c => new Consent(
                ConsentType.Legal,
                c.templateId ?? "",
                c.status ? ConsentStatus.Granted : ConsentStatus.Denied
            ))
        );

    public sealed class ServiceConsent
    {
        public string? templateId;
        public bool status;
    }
}
