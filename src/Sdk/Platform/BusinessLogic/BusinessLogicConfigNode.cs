/*
 * Holds the local defaults for the three trackers, which read them when they are created and again
 * when settings are applied. Click flags serve as fallbacks for remote flags, and each threshold
 * list configures one calculator.
 */
namespace Norvella.BusinessLogic;

/// <summary>Which revenue and click events go to analytics ("firebase"), attribution ("mmp") and the social network ("facebook").</summary>
public sealed class BusinessLogicConfigNode : ConfigNode
{
    public const string ConfigKey = "businessLogic";

    /// <summary>Whether remote values override these settings, at every update.</summary>
    public bool importFirebaseConfig = true;
    /// <summary>
    /// Remote key "MEDIATION_CLICK_FB" takes precedence over this when import is on; the other
    /// click flags have similar keys.
    /// </summary>
    public bool facebookMediationClickedEvents;
    public bool mmpMediationClickedEvents;

    /// <summary>Only read when <see cref="importFirebaseConfig"/> is off.</summary>
    public bool useDynamicRevenueFb;

    /// <inheritdoc cref="useDynamicRevenueFb"/>
    public bool useDynamicRevenueMmp;
    public bool facebookCrossPromotionClickedEvents;
    public bool mmpCrossPromotionClickedEvents;
    public ThresholdCalculatorConfiguration firebaseAdRevenueThresholds = new() { thresholds = [0, 0.1f, 0.2f, 0.3f, 0.4f, 0.5f, 1, 2] };
    /// <summary>
    /// Starts disabled. AdImpressionTracking enables the calculator when the remote flag
    /// "AF_TRACKING_IMPRESSION" is set.
    /// </summary>
    public ThresholdCalculatorConfiguration mmpAdRevenueThresholds = new()
    {
        thresholds = [0, 0.3f, 0.4f, 0.5f, 0.7f, 1, 2],
        eventsEnabled = false,
    };
    public ThresholdCalculatorConfiguration facebookAdRevenueThresholds = new()
    {
        thresholds = [0, 0.1f, 0.2f, 0.3f, 0.4f, 0.5f, 0.6f, 0.7f, 0.8f, 0.9f, 1, 1.5f, 2, 2.5f, 3, 3.5f, 4, 4.5f, 5, 10, 20, 50],
    };

    public ThresholdCalculatorConfiguration mmpIapRevenueThresholds = new() { thresholds = [0], eventsEnabled = false };
    public ThresholdCalculatorConfiguration facebookIapRevenueThresholds = new() { thresholds = [0], eventsEnabled = false };

    public override string Key => ConfigKey;

    public override bool Validate()
    {
        // The elements are nullable because loaded configuration may leave a list null; such a
        // list is skipped instead of failing validation.
        ThresholdCalculatorConfiguration?[] lists =
        [
            firebaseAdRevenueThresholds,
            mmpAdRevenueThresholds,
            facebookAdRevenueThresholds,
            mmpIapRevenueThresholds,
            facebookIapRevenueThresholds,
        ];
        foreach (var list in lists)
            list?.Validate();
        return base.Validate();
    }
}
