namespace Norvella.Advertisements.Selectors;

/// <summary>Who is to serve a show, as one letter of a pattern says.</summary>
public enum PatternEntry
{
    Invalid = 0,
    Mediation = 1,
    CrossPromotion = 2,
    Bidding = 3,
}
