namespace Driftrow.Backend.Rewards;

/// <summary>The made-up game on the dashboard's banner. Its picture is a GIF.</summary>
public sealed record PromotedGame(string Id, string Name, string Description, string Picture);
