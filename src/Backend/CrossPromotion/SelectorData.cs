namespace Driftrow.Backend.CrossPromotion;

/// <summary>How the client shares a unit's shows. Every key is required, as the client reads a missing time-out as 0.</summary>
public sealed record SelectorData(
    string AdUnit,
    string DefaultPattern,
    bool PayerPatternOn,
    string PayerPattern,
    bool EcpmOn,
    float EcpmThreshold,
    int TimeoutMs,
    bool LoopPayerPattern,
    bool PersistData,
    bool UseOpenRtbInNoFill,
    float OpenRtbBidFloor
);
