namespace Driftrow.Content.Tutorial;

/// <summary>Goods, with the places where they are made and sold.</summary>
internal sealed record TradeRoute(ResourceManager.Type Goods, Transform Source, Transform Market);
