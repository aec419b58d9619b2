using System.Threading;
using System.Threading.Tasks;

namespace Norvella.Advertisements.Selectors;

/// <summary>The pattern selector's parameters for one ad unit. The pattern players are null until the parameters are loaded.</summary>
public interface IPatternParameterProvider
{
    /// <summary>Called when a parameter or the current pattern player changes.</summary>
    Action? ParametersChanged { get; set; }

    /// <summary>Compare expected revenue with <see cref="EcpmThreshold"/> instead of following the default pattern.</summary>
    bool EcpmOn { get; }

    bool PayerPatternOn { get; }

    string PayerPatternString { get; }

    string DefaultPatternString { get; }

    /// <summary>The minimum revenue per thousand impressions.</summary>
    double EcpmThreshold { get; }

    string AdUnit { get; }

    bool DidUserBuySomething { get; }

    /// <summary>Whether the position in the payer pattern and the purchase flag survive restarts.</summary>
    bool PersistData { get; }

    /// <summary>When falling back, prefer a ready bidding provider to cross-promotion.</summary>
    bool UseOpenRtbInNoFill { get; }

    /// <summary>The minimum bid in US dollars.</summary>
    float OpenRtbBidFloor { get; }

    IPatternPlayer<PatternEntry>? PayerPatternPlayer { get; }

    IPatternPlayer<PatternEntry>? DefaultPatternPlayer { get; }

    /// <summary>The pattern player that the latest selection used.</summary>
    IPatternPlayer<PatternEntry>? CurrentPlayer { get; set; }

    /// <summary>How long a selection waits for a provider.</summary>
    int TimeoutMs { get; }

    void OnSuccessfulImpression();

    Task EnsureConfigLoaded(CancellationToken cancellationToken);

    /// <summary>Reports a cross-promotion impression that replaced a mediation impression.</summary>
    void ReportSelectedProvider(MissedImpressionReport report);
}
