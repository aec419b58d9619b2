/*
 * Read-only view of a paid impression, implemented by AdImpressionInfo; its texts may be null.
 */
namespace Norvella.Advertisements;

/// <summary>An impression that earned revenue.</summary>
public interface IAdImpressionInfo
{
    string? Mediation { get; }

    string? AdNetwork { get; }

    string? AdFormat { get; }

    string? AdUnitId { get; }

    string? Placement { get; }

    double Revenue { get; }
}
