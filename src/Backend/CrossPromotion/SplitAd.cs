namespace Driftrow.Backend.CrossPromotion;

/// <summary>An ad page that promotes several games. Its item has the click target and the video of its lead game.</summary>
public sealed record SplitAd(string Id, string Name, string Page, string LeadGame);
