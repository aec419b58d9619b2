namespace Norvella.Advertisements.Selectors;

/// <summary>The interval selector's settings for one ad unit.</summary>
public sealed class ZpsdkSelectorAdUnitConfig
{
    /// <summary>The timeout in milliseconds of each attempt to prepare a provider.</summary>
    public int mediationTimeout = 15000;
    public int retryCount = 3;

    /// <summary>Every Nth show goes to cross-promotion; 0 for only when the mediation has no ad, -1 for never.</summary>
    public int cpAdInterval;

    /// <summary>The maximum number of cross-promotion impressions per run; below 1 for no limit.</summary>
    public int crossPromoMaxNumber;

    /// <summary>The mediation is skipped when its expected revenue per thousand impressions is below this value.</summary>
    public double revenueThreshold;

    /// <summary>Unused; <see cref="cpAdInterval"/> determines the mode.</summary>
    public CrossPromoAdMode crossPromoAdMode = CrossPromoAdMode.NoFillOnly;

    /// <summary>Cross-promotion may serve before the first impression of the mediation.</summary>
    public bool CrossPromoPossibleFirst => true;
}
