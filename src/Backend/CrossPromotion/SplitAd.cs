namespace Driftrow.Backend.CrossPromotion;

/// <summary>
/// An ad page that promotes several games. The client only shows items that have a video, so it uses the video of its lead game.
/// </summary>
public sealed record SplitAd(string Id, string Name, string Page, string LeadGame);
