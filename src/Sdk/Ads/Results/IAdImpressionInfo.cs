namespace Norvella.Advertisements;

/// <summary>One impression that was paid for.</summary>
public interface IAdImpressionInfo
{
    string? Mediation { get; }

    string? AdNetwork { get; }

    string? AdFormat { get; }

    string? AdUnitId { get; }

    string? Placement { get; }

    double Revenue { get; }
}
