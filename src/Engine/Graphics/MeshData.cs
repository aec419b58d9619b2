using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>
/// Triangles as plain arrays, three corners each, in the game's left-handed space. Nothing here touches the display;
/// the desktop uploads a mesh when it first draws it. A triangle is seen from the side where its corners run clockwise;
/// that is where Cross(second - first, third - first) points.
/// </summary>
public sealed class MeshData : IGpuResource
{
    public required Vector3[] Positions { get; init; }

    public required Vector3[] Normals { get; init; }

    /// <summary>The colour of each corner, as <see cref="Color.Packed"/>.</summary>
    public required uint[] Colors { get; init; }

    /// <summary>Per corner: how far it sways in the wind, and how much it shines.</summary>
    public required Vector2[] Traits { get; init; }

    /// <summary>Per corner the place on the material's texture, the top left being 0, 0; none for meshes without one.</summary>
    public Vector2[]? TexCoords { get; init; }

    /// <summary>The first corner of each part that has a material of its own.</summary>
    public int[] SubmeshStarts { get; init; } = [0];

    public Box Bounds => bounds ??= Box.Around(Positions);

    public int TriangleCount => Positions.Length / 3;

    object? IGpuResource.OnDisplay { get; set; }

    private Box? bounds;
}
