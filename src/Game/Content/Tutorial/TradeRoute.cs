namespace Driftrow.Content.Tutorial;

/// <summary>A resource with the positions of its source and its market.</summary>
internal sealed record TradeRoute(ResourceManager.Type Goods, Transform Source, Transform Market);
