namespace Driftrow.Backend.Rewards;

/// <summary>A product of the shop. Each player can buy it <paramref name="Stock"/> times.</summary>
public sealed record Prize(string Id, string Name, string Description, double Price, int Stock, string Picture);
