using System.Threading;
using System.Threading.Tasks;

namespace Norvella.Advertisements.Selectors;

/// <summary>The pattern selector's parameters for one ad unit. The players are null until the parameters are loaded.</summary>
public interface IPatternParameterProvider
{
    /// <summary>Called when a parameter or the current player changes.</summary>
    Action? ParametersChanged { get; set; }

    /// <summary>Compare expected revenue with <see cref="EcpmThreshold"/> instead of following the default pattern.</summary>
    bool EcpmOn { get; }

    bool PayerPatternOn { get; }

    string PayerPatternString { get; }

    string DefaultPatternString { get; }

    /// <summary>Revenue per thousand impressions.</summary>
    double EcpmThreshold { get; }

    string AdUnit { get; }

    bool DidUserBuySomething { get; }

    /// <summary>Whether the position in the payer pattern and the purchase flag survive restarts.</summary>
    bool PersistData { get; }

    /// <summary>When falling back, prefer a ready bidding provider to cross-promotion.</summary>
    bool UseOpenRtbInNoFill { get; }

    /// <summary>In US dollars.</summary>
    float OpenRtbBidFloor { get; }

    IPatternPlayer<PatternEntry>? PayerPatternPlayer { get; }

    IPatternPlayer<PatternEntry>? DefaultPatternPlayer { get; }

    /// <summary>The player that the latest selection used.</summary>
    IPatternPlayer<PatternEntry>? CurrentPlayer { get; set; }

    /// <summary>How long a selection waits for a provider.</summary>
    int TimeoutMs { get; }

    void OnSuccessfulImpression();

    Task EnsureConfigLoaded(CancellationToken cancellationToken);

    /// <summary>Reports a cross-promotion impression that replaced one of the mediation.</summary>
    void ReportSelectedProvider(MissedImpressionReport report);
}
