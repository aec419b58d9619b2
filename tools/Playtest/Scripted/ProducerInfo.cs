using System.Numerics;

namespace Driftrow.Playtest.Scripted;

/// <summary>The visible state of a producer, such as a tree or a field.</summary>
/// <param name="Crops">Positions of the crops to collect by walking over them; null for producers that are harvested with a tool.</param>
internal sealed record ProducerInfo(string Resource, Vector3 Position, bool IsFull, IReadOnlyList<Vector3>? Crops);
