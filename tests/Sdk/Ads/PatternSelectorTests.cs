/*
 * Checks which provider the pattern selector picks, after how many seconds and under which tag.
 * Each test writes settings with Manual and hands them to Providers, which loads them into
 * Core.Config and builds a selector over fake providers. A provider is described by the seconds it
 * needs to get ready: 0 for at once, null for never. In the results "m" is mediation, "c" cross
 * promotion and "b" bidding, and a text after "c:" says why cross promotion stepped in.
 */
using Norvella;
using Norvella.Advertisements;
using Norvella.Advertisements.Selectors;
using Norvella.CrossPromo;
using Norvella.Serialization.Json;

namespace Driftrow.Tests.Sdk;

public sealed class PatternSelectorTests
{
    /// <summary>
    /// The timeout is 5 seconds for each wait. Pattern "c" with mediation 1 gives 6, since
    /// mediation is asked only after cross promotion has used up its 5 seconds: 5 + 1. With nobody
    /// ready both waits run out, 5 + 5 = 10, and cross promotion is still the answer.
    /// </summary>
    [Theory]
    [InlineData("'defaultPattern':'cmm'", 0, 0, false, "c:pattern-fill 0s")]
    [InlineData("'defaultPattern':'b'", 0, 0, false, "m 0s")]
    [InlineData("'defaultPattern':'m'", 3, 0, false, "m 3s")]
    [InlineData("'defaultPattern':'m'", 3, 0, true, "c:pre-fill 0s")]
    [InlineData("'defaultPattern':'m'", null, 0, false, "c:pre-fill 5s")]
    [InlineData("'defaultPattern':'m'", 7, 4, false, "m 7s")]
    [InlineData("'defaultPattern':'m'", null, null, false, "c:pre-fill 10s")]
    [InlineData("'defaultPattern':'c'", 1, null, false, "m 6s")]
    [InlineData("'ecpmOn':true,'ecpmThreshold':0.01", 2, 0, false, "m 2s")]
    [InlineData("'ecpmOn':true,'ecpmThreshold':0.03", 2, 0, false, "c:ecpm-fill 2s")]
    public void Who_serves_and_when_it_is_known(string data, int? mediation, int? crossPromo, bool immediate, string expected)
    {
        using var app = new SdkApp("{}");
        var providers = Providers(app, Manual(data), mediation, crossPromo);
        // Revenue is for one ad, the threshold for a thousand: 0.00002 × 1000 = 0.02, which passes
        // 0.01 but not 0.03.
        providers.Mediation.ExpectedRevenue = 0.00002;
        Assert.Equal(expected, $"{providers.Select(immediate)} {providers.Seconds}s");
    }

    /// <summary>
    /// A floor is expected where bidding is asked as a fill or by the revenue rule, even if it
    /// never gets ready. It stays null when the pattern itself names bidding or the choice is
    /// immediate.
    /// </summary>
    [Theory]
    [InlineData("'defaultPattern':'b'", 0, false, "b", null)]
    [InlineData("'useOpenRtbInNoFill':true", 1, false, "b", "0.5 USD")]
    [InlineData("'useOpenRtbInNoFill':true", null, false, "c:pre-fill", "0.5 USD")]
    [InlineData("'useOpenRtbInNoFill':true", 0, true, "b", null)]
    [InlineData("'useOpenRtbInNoFill':false", 0, true, "c:pre-fill", null)]
    [InlineData("'ecpmOn':true,'ecpmThreshold':1", 1, false, "b", "0.5 USD")]
    public void Bidding_takes_part_where_there_is_such_a_provider(
        string data,
        int? readyAfter,
        bool immediate,
        string expected,
        string? floor
    )
    {
        using var app = new SdkApp("{}");
        // The row's data comes last, so its defaultPattern repeats the key and must win over the
        // 'm' before it.
        var providers = Providers(app, Manual($"'defaultPattern':'m','openRtbBidFloor':0.5,{data}"), mediation: null);
        providers.Bidding = new FakeProviders.BiddingProvider { ReadyAfter = readyAfter, ExpectedRevenue = 0.002 };
        Assert.Equal((expected, floor), (providers.Select(immediate), providers.Bidding.Floor));
    }

    [Theory]
    [InlineData(false, "c:pre-fill", 1)]
    [InlineData(true, "c:offline-fill", 0)]
    public void A_replacement_is_reported_unless_it_comes_from_the_offline_queue(bool isOffline, string tag, int events)
    {
        using var app = new PhoneApp();
        var providers = Providers(app, Manual("'defaultPattern':'m'"), mediation: null);
        providers.CrossPromo.IsOfflineFill = isOffline;
        Assert.Equal(tag, providers.Show());
        Assert.Equal(events, app.Phone.Events.Latest.Count(e => e.Name.StartsWith("cp_", StringComparison.Ordinal)));
    }

    /// <summary>
    /// Only a positive whole number replaces the configured 5000. If the values never arrive, the
    /// selector gives up after 10 seconds and goes on with 5000.
    /// </summary>
    [Theory]
    [InlineData("1200", false, 1200, 0)]
    [InlineData("0", false, 5000, 0)]
    [InlineData("-5", false, 5000, 0)]
    [InlineData("soon", false, 5000, 0)]
    [InlineData("1200", true, 5000, 10)]
    public void A_remote_value_overrides_the_timeout_unless_it_never_comes(string value, bool isSilent, int timeoutMs, int seconds)
    {
        using var app = new PhoneApp();
        app.Phone.RemoteValues.Values["mediation_timeout"] = value;
        app.Phone.Settings.remoteValues.isSilent = isSilent;
        var providers = Providers(app, Manual("'defaultPattern':'m'"));
        // Has to run before the next line, which reads the parameters and the seconds this choice
        // left behind.
        Assert.Equal("m", providers.Select());
        Assert.Equal((timeoutMs, seconds), (PatternSelectorBase.ParameterDict[AdUnit.Rewarded]!.TimeoutMs, providers.Seconds));
    }

    [Fact]
    public void Without_cross_promotion_a_unit_has_the_built_in_parameters()
    {
        using var app = new SdkApp("{}");
        Assert.Equal("m m m m m", Providers(app, "{}").ShowMany(5));
        Assert.Equal(45000, PatternSelectorBase.ParameterDict[AdUnit.Rewarded]!.TimeoutMs);
    }

    /// <summary>
    /// Letters are lowered and unknown ones dropped, so "MxC" becomes "mc". When none is left, as
    /// with "xyz", the pattern falls back to "m"; Validate reports success in both cases.
    /// </summary>
    [Theory]
    [InlineData("MxC", "mc")]
    [InlineData("xyz", "m")]
    public void Validation_drops_invalid_characters(string pattern, string expected)
    {
        using var app = new SdkApp("{}");
        var node = new PatternSelectorConfigNode();
        node.selectorConfigManual!.payerPattern = pattern;
        Assert.True(node.Validate());
        Assert.Equal(expected, node.selectorConfigManual.payerPattern);
    }

    /// <summary>
    /// Single quotes keep the rows readable and are all turned into double ones, so data cannot
    /// contain an apostrophe. It is spliced in after timeoutMs and must be a list of properties
    /// without a trailing comma.
    /// </summary>
    private static string Manual(string data) =>
        (
            "{'PatternSelectorConfigNode':{'loadRemoteSelectorConfiguration':false,'selectorConfigManual':{'timeoutMs':5000," + data + "}}}"
        ).Replace('\'', '"');

    private static FakeProviders Providers(SdkApp app, string settings, double? mediation = 0, double? crossPromo = 0)
    {
        // The settings go in before the selector is made and used.
        Core.Config.Update(Json.GetPropertyTreeFromJson(settings));
        return new FakeProviders(app, new PatternSelector<IRewardedAdResult>(), mediation, crossPromo);
    }
}
