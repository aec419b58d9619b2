namespace Driftrow.Backend.CrossPromotion;

/// <summary>What the routes read of a client's query.</summary>
public sealed record QueueQuery(string? ProductId, string? QueueName, string?[]? AdUnits, string? Gaid);
