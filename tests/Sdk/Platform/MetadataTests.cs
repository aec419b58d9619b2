using System.Globalization;
using Driftrow.Engine.Native;
using Norvella;
using Norvella.ApplicationMetadata;

namespace Driftrow.Tests.Sdk;

public sealed class MetadataTests
{
    [Theory]
    [InlineData("de-AT", "policy-de", "terms-de")]
    [InlineData("es", "policy", "terms?a=1")]
    [ExpectsError("'ConsentConfigNode' is not set up")]
    public void Addresses_follow_the_players_language(string culture, string policy, string terms)
    {
        using var app = new PhoneApp(
            """
            {"core_applicationMetadata":{
              "privacyPolicyUrl":"policy","termsOfServiceUrl":"terms?a=1",
              "localizedUrls":[{"isoLanguageCode":"DE","privacyPolicyUrl":"policy-de","termsOfServiceUrl":"terms-de"}]}}
            """
        );
        SystemLocaleProvider.CultureInfo = CultureInfo.GetCultureInfo(culture);
        var service = Core.GetService<IApplicationMetadataService>()!;

        Assert.Equal((policy, terms), (service.GetPrivacyPolicyUrl(), service.GetTermsOfServiceUrl()));
        Assert.Equal(terms + "?layout=mobile", service.GetTermsOfServiceUrl(shouldGetMobileView: true));
        Assert.Equal("driftrow", service.StoreApplicationIdentifier);
    }

    /// <summary>What the phone says may be half empty, or nothing that this machine knows.</summary>
    [Theory]
    [InlineData("de", "AT", "de-AT", "AT")]
    [InlineData("pt", "", "pt", null)]
    [InlineData("fr", "Atlantis", "fr", null)]
    [InlineData("klingon!", "US", "", "US")]
    public void Language_and_country_come_from_the_phone(string language, string country, string culture, string? region)
    {
        using var app = new PhoneApp("{}");
        NativeBridge.Register("java.util.Locale", () => new Locale(language, country));
        SystemLocaleProvider.Initialize();
        Assert.Equal(
            (culture, region ?? RegionInfo.CurrentRegion.Name),
            (SystemLocaleProvider.CultureInfo.Name, SystemLocaleProvider.RegionInfo.TwoLetterISORegionName)
        );
    }

    public sealed class Locale(string language, string country)
    {
        public Locale GetDefault() => this;

        public string GetLanguage() => language;

        public string GetCountry() => country;
    }
}
