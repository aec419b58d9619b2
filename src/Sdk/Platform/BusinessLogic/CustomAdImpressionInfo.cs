/*
 * Describes one ad impression by its mediation, placement, revenue and ad details, all fixed at
 * construction, so that it can be passed on as an IAdImpressionInfo.
 */
using Norvella.Advertisements;
using Norvella.Attribution;

namespace Norvella.BusinessLogic;

/// <summary>A paid impression made outside the ad service.</summary>
public sealed class CustomAdImpressionInfo(
    AdRevenueMediation mediation,
    string? placement,
    double revenue,
    string? adNetwork,
    string? adFormat,
    string? adUnitId
) : IAdImpressionInfo
{
    /// <summary>
    /// Values other than LevelPlay and AppLovinMax, even undefined ones, fall to "Custom", so the
    /// switch can't throw.
    /// </summary>
    public string Mediation { get; } =
        mediation switch
        {
            AdRevenueMediation.LevelPlay => "LevelPlay",
            AdRevenueMediation.AppLovinMax => "AlMAX",
            _ => "Custom",
        };

    public string? AdNetwork { get; } = adNetwork;

    public string? AdFormat { get; } = adFormat;

    public string? AdUnitId { get; } = adUnitId;

    public string? Placement { get; } = placement;

    public double Revenue { get; } = revenue;
}
