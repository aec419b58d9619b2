namespace Norvella.Advertisements.Selectors;

/// <summary>The interval selector's settings for one ad unit.</summary>
public sealed class ZpsdkSelectorAdUnitConfig
{
    /// <summary>Milliseconds for each attempt to prepare a provider.</summary>
    public int mediationTimeout = 15000;
    public int retryCount = 3;

    /// <summary>Every so many shows are cross-promotion's; 0 for only when the mediation has no ad, -1 for never.</summary>
    public int cpAdInterval;

    /// <summary>Cross-promotion impressions in one run; below 1 for no limit.</summary>
    public int crossPromoMaxNumber;

    /// <summary>The mediation is passed over when it expects less than this per thousand impressions.</summary>
    public double revenueThreshold;

    /// <summary>Not read; <see cref="cpAdInterval"/> alone decides.</summary>
    public CrossPromoAdMode crossPromoAdMode = CrossPromoAdMode.NoFillOnly;

    /// <summary>Cross-promotion may serve before the first impression of the mediation.</summary>
    public bool CrossPromoPossibleFirst => true;
}
