namespace Driftrow.Backend.CrossPromotion;

/// <summary>A page with several games. The client offers only items that have a film, so it borrows that of its lead game.</summary>
public sealed record SplitAd(string Id, string Name, string Page, string LeadGame);
