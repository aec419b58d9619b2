namespace Driftrow.Content.Models.Animals;

/// <summary>One part of an animal: its shape, and where it hangs while the animal stands at rest.</summary>
/// <param name="Parent">The part it belongs to; empty for the model itself.</param>
public sealed record AnimalPart(string Name, string Parent, Vector3 Position, Vector3 Angles, MeshData Mesh);
