/*
 * Checks how the selector shares rewarded shows between the mediation and cross promotion.
 * Settings go into the core configuration first, then fake providers are built around a new
 * selector, and the choices come back as short codes: m for the mediation, c: with a tracking tag
 * for cross promotion, none for neither. Times are whole seconds on the app's clock.
 */
using Norvella;
using Norvella.Advertisements;
using Norvella.Advertisements.Selectors;
using Norvella.Serialization.Json;

namespace Driftrow.Tests.Sdk;

public sealed class IntervalSelectorTests
{
    /// <summary>
    /// An interval of 3 gives every third show to cross promotion, and -2 gives it the first two.
    /// The maximum ends its turns, after which the mediation serves the rest.
    /// </summary>
    [Theory]
    [InlineData("'cpAdInterval':0", "m m m m m m")]
    [InlineData("'cpAdInterval':-1", "m m m m m m")]
    [InlineData("'cpAdInterval':1", "c: c: c: c: c: c:")]
    [InlineData("'cpAdInterval':3", "m m c:internal-fill m m c:internal-fill")]
    [InlineData("'cpAdInterval':2,'crossPromoMaxNumber':1", "m c:internal-fill m m m m")]
    [InlineData("'cpAdInterval':-2,'crossPromoMaxNumber':2", "c:pre-fill c:pre-fill m m m m")]
    public void Interval_and_cap_share_the_shows(string settings, string expected)
    {
        using var app = new SdkApp("{}");
        var providers = Providers(app, Config(settings));
        // A failed show must not count: if it did, an interval of 3 would bring cross promotion on
        // the second of the next six shows.
        providers.Show(succeeds: false);
        Assert.Equal(expected, providers.ShowMany(6));
    }

    /// <summary>
    /// The numbers say when each provider gets ready, null for never. The mediation has two seconds
    /// before cross promotion steps in; an immediate selection takes what is ready at once, but
    /// still waits if nothing is.
    /// </summary>
    [Theory]
    [InlineData("'cpAdInterval':0", null, 0, false, "c:internal-fill 2s")]
    [InlineData("'cpAdInterval':0", 1, 0, true, "c:internal-fill 0s")]
    [InlineData("'cpAdInterval':0", 1, null, true, "m 1s")]
    [InlineData("'cpAdInterval':0", null, null, false, "none 12s")]
    [InlineData("'cpAdInterval':-1", null, 0, false, "m 12s")]
    [InlineData("'revenueThreshold':5", 0, 0, false, "c:ecpm-fill 0s")]
    [InlineData("'revenueThreshold':5", 0, null, false, "m 2s")]
    [InlineData("'revenueThreshold':4", 0, 0, false, "m 0s")]
    [InlineData("'revenueThreshold':4", 1, 0, false, "m 1s")]
    [InlineData("'revenueThreshold':4", null, 0, false, "c:ecpm-fill 2s")]
    public void Each_provider_is_the_others_fallback(string settings, int? mediation, int? crossPromo, bool immediate, string expected)
    {
        using var app = new SdkApp("{}");
        var providers = Providers(app, Config(settings), mediation, crossPromo);
        // Compared per thousand shows, 0.004 counts as 4: it meets a threshold of 4 and falls
        // short of 5. The fake reports it only once its ad is ready.
        providers.Mediation.ExpectedRevenue = 0.004;
        Assert.Equal(expected, $"{providers.Select(immediate)} {providers.Seconds}s");
    }

    [Fact]
    public void A_fallback_counts_as_no_fill_once_the_mediation_has_served_and_ends_at_the_cap()
    {
        using var app = new SdkApp("{}");
        var providers = Providers(app, Config("'crossPromoMaxNumber':1"));
        providers.Show();
        // The fake was ready only because its delay was 0, so this takes its ad away. The first
        // fallback then uses up the cap of 1 and the second show finds no provider.
        providers.Mediation.ReadyAfter = null;
        Assert.Equal("c:no-fill none", providers.ShowMany(2));
    }

    [Theory]
    [InlineData("2", "4", "m c:internal-fill m")]
    [InlineData(null, "2", "m c:internal-fill m")]
    [InlineData("", "2", "m m c:internal-fill")]
    public void Remote_values_override_the_interval(string? current, string older, string expected)
    {
        using var app = new PhoneApp();
        var values = app.Phone.RemoteValues.Values;
        // The older key counts only where the newer one is missing: 2 wins over 4, and both win
        // over the configured 3.
        values["TarnRewardedInterval"] = older;
        if (current == null)
            values.Remove("CPRewardedInterval");
        else
            values["CPRewardedInterval"] = current;
        Assert.Equal(expected, Providers(app, Config("'cpAdInterval':3")).ShowMany(3));
    }

    [Fact]
    public void Switched_off_remotely_cross_promotion_does_not_serve_the_selection_that_waited()
    {
        using var app = new PhoneApp();
        app.Phone.RemoteValues.Values["CPRewardedInterval"] = "-1";
        // The configured -2 alone would start with cross promotion, so m shows that the remote -1
        // was applied in time.
        Assert.Equal("m", Providers(app, Config("'cpAdInterval':-2")).Select());
    }

    /// <summary>
    /// Single quotes stand for double ones to keep the test data readable, so a setting cannot
    /// contain an apostrophe.
    /// </summary>
    private static string Config(string settings) =>
        ("{'ZpsdkSelectorConfigNode':{'rewardedVideoConfiguration':{'mediationTimeout':2000," + settings + "}}}").Replace('\'', '"');

    private static FakeProviders Providers(SdkApp app, string settings, double? mediation = 0, double? crossPromo = 0)
    {
        // Comes before the selector is built, so that it finds these settings from the start.
        Core.Config.Update(Json.GetPropertyTreeFromJson(settings));
        return new FakeProviders(app, new ZpsdkSelector<IRewardedAdResult>(), mediation, crossPromo);
    }
}
