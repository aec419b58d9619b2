using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>
/// An unindexed triangle mesh in the game's left-handed space. It is plain data; the graphics device uploads it when it is first drawn. A
/// triangle is visible from the side on which its vertices run clockwise, where Cross(second - first, third - first) points.
/// </summary>
public sealed class MeshData : IGpuResource
{
    private Box? bounds;

    public required Vector3[] Positions { get; init; }

    public required Vector3[] Normals { get; init; }

    /// <summary>The colour of each vertex, as <see cref="Color.Packed"/>.</summary>
    public required uint[] Colors { get; init; }

    /// <summary>The wind sway (x) and emissive strength (y) of each vertex.</summary>
    public required Vector2[] SwayAndEmission { get; init; }

    /// <summary>The texture coordinates of each vertex, with (0, 0) at the top left; null for an untextured mesh.</summary>
    public Vector2[]? TexCoords { get; init; }

    /// <summary>The first vertex of each submesh. Each submesh can have its own material.</summary>
    public int[] SubmeshStarts { get; init; } = [0];

    public Box Bounds => bounds ??= Box.Around(Positions);

    public int TriangleCount => Positions.Length / 3;

    object? IGpuResource.GpuHandle { get; set; }
}
