namespace Driftrow.Backend.CrossPromotion;

/// <summary>A promoted game. Its creatives are served from "/games/{id}/".</summary>
public sealed record PromotedGame(string Id, string Name, string BundleId);
