namespace Norvella.Advertisements.Selectors;

/// <summary>The reason for the pattern selector's choice of provider.</summary>
public enum SelectionReason
{
    CrossPromoNotSelected = 0,

    /// <summary>A fallback before the first impression that was not cross-promotion.</summary>
    PreFill = 1,

    /// <summary>A fallback after the first impression that was not cross-promotion.</summary>
    NoFill = 2,
    EcpmFill = 3,
    PatternFill = 4,
    PayerPatternFill = 5,
    FallbackFill = 6,
    OfflineFill = 7,
    MisconfigurationFill = 8,
}
