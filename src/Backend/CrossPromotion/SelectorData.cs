namespace Driftrow.Backend.CrossPromotion;

/// <summary>
/// Settings by which the client chooses between cross-promotion and other ads for an ad unit. Every key is required, because the client
/// reads a missing timeout as 0.
/// </summary>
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
