using System.Numerics;

namespace Driftrow.Playtest.Scripted;

/// <summary>A tile with a price on it.</summary>
/// <param name="Marks">Where it can be paid.</param>
internal sealed record TileOffer(Vector3 Place, double Price, IReadOnlyList<Vector3> Marks);
