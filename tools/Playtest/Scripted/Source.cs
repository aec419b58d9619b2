using System.Numerics;

namespace Driftrow.Playtest.Scripted;

/// <summary>A tree, a field or the like, full or not.</summary>
/// <param name="Crops">What lies or stands there to be picked by walking over it; null where one has to work.</param>
internal sealed record Source(string Resource, Vector3 Place, bool IsFull, IReadOnlyList<Vector3>? Crops);
