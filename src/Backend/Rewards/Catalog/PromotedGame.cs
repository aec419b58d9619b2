namespace Driftrow.Backend.Rewards;

/// <summary>The fictional game advertised on the dashboard's banner. Its image is a GIF.</summary>
public sealed record PromotedGame(string Id, string Name, string Description, string Picture);
