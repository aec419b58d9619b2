/*
 * Carries the data of one paid impression; the arguments go unchecked into get-only properties, so
 * they stay fixed and the texts may be null.
 */
namespace Norvella.Advertisements;

public sealed class AdImpressionInfo(
    string? mediation,
    string? placement,
    double revenue,
    string? adNetwork,
    string? adFormat,
    string? adUnitId
) : IAdImpressionInfo
{
    public string? Mediation { get; } = mediation;

    public string? AdNetwork { get; } = adNetwork;

    public string? AdFormat { get; } = adFormat;

    public string? AdUnitId { get; } = adUnitId;

    public string? Placement { get; } = placement;

    public double Revenue { get; } = revenue;
}
