namespace Driftrow.Backend.CrossPromotion;

/// <summary>A promoted game. Its creatives lie under "/games/" and its id.</summary>
public sealed record PromotedGame(string Id, string Name, string BundleId);
