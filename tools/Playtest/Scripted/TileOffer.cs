using System.Numerics;

namespace Driftrow.Playtest.Scripted;

/// <summary>A tile that is for sale.</summary>
/// <param name="PayMarks">Positions where the player can stand to pay.</param>
internal sealed record TileOffer(Vector3 Position, double Price, IReadOnlyList<Vector3> PayMarks);
