using System.Numerics;

namespace Driftrow.Playtest.Scripted;

/// <summary>A tile with a price on it.</summary>
internal sealed record TileOffer(Vector3 Place, double Price);
