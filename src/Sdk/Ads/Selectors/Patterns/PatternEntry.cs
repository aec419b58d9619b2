namespace Norvella.Advertisements.Selectors;

/// <summary>The kind of provider that one character of a pattern selects.</summary>
public enum PatternEntry
{
    Invalid = 0,
    Mediation = 1,
    CrossPromotion = 2,
    Bidding = 3,
}
