/*
 * Checks how ad settings turn into selectors, units and pattern steps. The first test gives
 * configured type names to a settings node, the second starts the app with missing or empty unit
 * lists, and the third steps a PatternEntryPlayer by hand.
 */
using Norvella;
using Norvella.Advertisements;
using Norvella.Advertisements.Configuration;
using Norvella.Advertisements.Selectors;

namespace Driftrow.Tests.Sdk;

public sealed class SettingsTests
{
    /// <summary>
    /// The ending `1 is the .NET mark for one type parameter; the selectors are generic over the
    /// result.
    /// </summary>
    private const string First = "Norvella.Advertisements.Selectors.FirstReadySelector`1";

    /// <summary>Names of classes can come from outside; only selectors may be made.</summary>
    [Theory]
    [InlineData(First, "FirstReadySelector`1")]
    [InlineData("Norvella.Advertisements.Selectors.CrossPromoLastSelector`1", "CrossPromoLastSelector`1")]
    [InlineData("System.Collections.Generic.List`1", "PatternSelector`1")]
    [InlineData("Norvella.Advertisements.Rewarded.RewardedController", "PatternSelector`1")]
    [InlineData("Lost", "PatternSelector`1")]
    [ExpectsError("Could not find selector type")]
    public void A_units_selector_is_the_configured_one_or_the_usual(string configured, string found)
    {
        using var app = new AdsApp("{}");
        var node = new AdvertisementsConfigNode();
        // A new node already lists its units, so each gets the name under test. A type that exists
        // but is no selector, such as a list, is refused like a missing one.
        node.adUnitConfigs.ForEach(c => c.selectorType = configured);
        Assert.Equal(found, node.GetSelectorTypeForAdUnit<IRewardedAdResult>()?.Name);
    }

    [Theory]
    [InlineData("{}")]
    [InlineData("""{"AdvertisementsConfigNode":{"adUnitConfigs":[]}}""")]
    public void Without_a_list_every_kind_of_result_has_its_unit(string config)
    {
        using var app = new AdsApp(config, typeof(ScriptedVideo));
        Assert.True(app.RunUntil(() => app.Videos.IsReady));
        var units = Core.Config.GetConfigNode<AdvertisementsConfigNode>(AdvertisementsConfigNode.ConfigKey).adUnitConfigs;
        // Sorted, because the order of the units does not matter here.
        Assert.Equal(["Banner", "Interstitial", "Rewarded"], units.Select(u => u.adUnitName).Order());
    }

    /// <summary>
    /// Without looping the last step repeats; with looping "MoC" starts over at the fourth step. An
    /// unknown letter still takes up a step, as Invalid, and an empty pattern plays Mediation.
    /// </summary>
    [Theory]
    [InlineData("cmm", false, "CrossPromotion Mediation Mediation Mediation Mediation")]
    [InlineData("MoC", true, "Mediation Bidding CrossPromotion Mediation Bidding")]
    [InlineData("mx", true, "Mediation Invalid Mediation Invalid Mediation")]
    [InlineData("", false, "Mediation Mediation Mediation Mediation Mediation")]
    [ExpectsError("Invalid pattern entry")]
    public void A_pattern_is_played_step_by_step(string pattern, bool loops, string steps)
    {
        using var app = new AdsApp("{}");
        var player = new PatternEntryPlayer("test", pattern, loops);
        var played = new List<PatternEntry>();
        for (var i = 0; i < 5; i++, player.AdvanceStep())
            played.Add(player.CurrentStep);
        Assert.Equal(steps, string.Join(' ', played));
        // An index past the end goes to the start when looping, not to a remainder: 7 in "MoC"
        // gives 0, not 1. Otherwise it stops at the last step, 2 for "cmm".
        player.Index = 7;
        Assert.Equal(loops ? 0 : player.PatternString.Length - 1, Math.Max(0, player.Index));
    }
}
