namespace Driftrow.Content.Models.Animals;

/// <summary>One part of an animal: its mesh, and its local position and rotation in the rest pose.</summary>
/// <param name="Parent">The name of the parent part; empty for the model's root.</param>
public sealed record AnimalPart(string Name, string Parent, Vector3 Position, Vector3 Angles, MeshData Mesh);
