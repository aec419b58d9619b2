namespace Driftrow.Backend.CrossPromotion;

/// <summary>The fields of a queue request body that the service uses.</summary>
public sealed record QueueQuery(string? ProductId, string? QueueName, string?[]? AdUnits, string? Gaid);
