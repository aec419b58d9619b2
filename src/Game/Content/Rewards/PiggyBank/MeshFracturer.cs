/*
 * Assigns the triangles of a mesh to shards by direction from the origin. ShardOf makes that
 * choice for both Split, which turns each group into a mesh of its own, and Seams, which returns
 * the edges between groups. Meshes must be unindexed, with three consecutive corners per triangle.
 * Seams pairs edges by their midpoint, rounded to hundredths of a unit, so the direction in which
 * a triangle runs along an edge does not matter.
 */
using Driftrow.Content.Models;

namespace Driftrow.Content.Rewards;

/// <summary>Divides a model around the origin into shards: each triangle belongs to the nearest of some evenly spread directions.</summary>
internal sealed class MeshFracturer(int count)
{
    private readonly Vector3[] seeds = [.. Enumerable.Range(0, count).Select(i => Spiral(i, count))];

    /// <summary>The shards, each around its own centre and with a darker inside.</summary>
    public IEnumerable<(Vector3 Center, MeshData Mesh)> Split(MeshData whole) =>
        Enumerable.Range(0, whole.TriangleCount).GroupBy(triangle => ShardOf(whole, triangle)).Select(shard => Extract(whole, [.. shard]));

    /// <summary>The edges of a closed mesh at which two shards meet.</summary>
    public IEnumerable<(Vector3 From, Vector3 To)> Seams(MeshData shell) =>
        Enumerable
            .Range(0, shell.Positions.Length)
            .Select(corner =>
                (
                    From: shell.Positions[corner],
                    To: shell.Positions[(corner / 3 * 3) + ((corner + 1) % 3)],
                    Shard: ShardOf(shell, corner / 3)
                )
            )
            .GroupBy(static edge => Vector3.Round((edge.From + edge.To) * 50))
            .Where(static shared => shared.DistinctBy(static edge => edge.Shard).Count() > 1)
            .Select(static shared => (shared.First().From, shared.First().To));

    /// <summary>
    /// Spreads points over the unit sphere, stepping down in y while turning by a fixed angle. With
    /// a count of 22, y runs from about 0.95 to -0.95. The square root gives the circle's radius at
    /// that height, so each vector has length 1.
    /// </summary>
    private static Vector3 Spiral(int index, int count)
    {
        const float GoldenAngle = 2.39996f;
        var y = 1 - (2 * (index + 0.5f) / count);
        var (sin, cos) = MathF.SinCos(index * GoldenAngle);
        return new Vector3(cos, 0, sin) * MathF.Sqrt(1 - (y * y)) + new Vector3(0, y, 0);
    }

    private static (Vector3 Center, MeshData Mesh) Extract(MeshData whole, int[] triangles)
    {
        int[] outside = [.. triangles.SelectMany(static triangle => Enumerable.Range(triangle * 3, 3))];
        // Reversing the corners flips the winding of each triangle, so the copy faces inwards. The
        // arrays below must all keep the order of outside first, then inside.
        int[] inside = [.. Enumerable.Reverse(outside)];
        var center = Box.Around(outside.Select(corner => whole.Positions[corner])).Center;
        return (
            center,
            new MeshData
            {
                Positions = [.. outside.Concat(inside).Select(corner => whole.Positions[corner] - center)],
                Normals = [.. outside.Select(corner => whole.Normals[corner]), .. inside.Select(corner => -whole.Normals[corner])],
                Colors =
                [
                    .. outside.Select(corner => whole.Colors[corner]),
                    .. inside.Select(static _ => Palette.Cream.Shade(0.85f).Packed),
                ],
                SwayAndEmission = [.. outside.Concat(inside).Select(corner => whole.SwayAndEmission[corner])],
            }
        );
    }

    private int ShardOf(MeshData mesh, int triangle)
    {
        // The sum is three times the triangle's centre. Its length does not affect which seed has
        // the largest dot product, so it needs no division or normalising.
        var direction = mesh.Positions[triangle * 3] + mesh.Positions[(triangle * 3) + 1] + mesh.Positions[(triangle * 3) + 2];
        return seeds.Index().MaxBy(seed => Vector3.Dot(seed.Item, direction)).Index;
    }
}
