using System.Globalization;
using Norvella;
using Norvella.ApplicationMetadata;

namespace Driftrow.Tests.Sdk;

public sealed class MetadataTests
{
    [Theory]
    [InlineData("de-AT", "policy-de", "terms-de")]
    [InlineData("es", "policy", "terms?a=1")]
    public void AddressesFollowThePlayersLanguage(string culture, string policy, string terms)
    {
        using var app = new PhoneApp(
            """
            {"core_applicationMetadata":{
              "privacyPolicyUrl":"policy","termsOfServiceUrl":"terms?a=1",
              "localizedUrls":[{"isoLanguageCode":"DE","privacyPolicyUrl":"policy-de","termsOfServiceUrl":"terms-de"}]}}
            """);
        SystemLocaleProvider.CultureInfo = CultureInfo.GetCultureInfo(culture);
        var service = Core.GetService<IApplicationMetadataService>()!;

        Assert.Equal((policy, terms), (service.GetPrivacyPolicyUrl(), service.GetTermsOfServiceUrl()));
        Assert.Equal(terms + "?layout=mobile", service.GetTermsOfServiceUrl(shouldGetMobileView: true));
        Assert.Equal("driftrow", service.StoreApplicationIdentifier);
    }
}
