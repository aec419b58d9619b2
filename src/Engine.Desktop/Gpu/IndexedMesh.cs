using System.Numerics;
using System.Runtime.InteropServices;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Desktop.Gpu;

/// <summary>
/// A mesh whose triangles share their vertices, so that each is transformed once. A software renderer spends most of a
/// busy frame on vertices.
/// </summary>
/// <param name="Indices">
/// Three per triangle; null if there are too many vertices for 16-bit indices, and the mesh is drawn unindexed.
/// </param>
/// <param name="SubmeshStarts">The first index of each submesh, and the end of the last.</param>
internal sealed record IndexedMesh(GpuVertex[] Vertices, ushort[]? Indices, int[] SubmeshStarts)
{
    private const float LargeTriangleArea = 0.08f;
    private const float ShadowCellSize = 0.24f;
    private const float HeightCellSize = 0.4f;

    /// <summary>The minimum number of clustering cells along a mesh's longest side, since a small mesh may be scaled up.</summary>
    private const int MinCells = 3;

    public static IndexedMesh Of(MeshData mesh, MeshDetail detail)
    {
        var corners = GpuVertex.Of(mesh);
        int[] starts = [.. mesh.SubmeshStarts, corners.Length];
        if (detail == MeshDetail.Full && mesh.TexCoords == null && Array.TrueForAll(mesh.Colors, static color => color >> 24 == 0xFF))
            corners = SortTopDown(corners, starts);
        var size = mesh.Bounds.Size;
        var largestCell = MathF.Max(1e-4f, MathF.Max(size.X, MathF.Max(size.Y, size.Z)) / MinCells);
        var (vertices, indices) = detail switch
        {
            MeshDetail.Full => Weld(corners),
            MeshDetail.Shadow => Cluster(corners, MathF.Min(ShadowCellSize, largestCell), keepsThinParts: true),
            _ => Cluster(corners, MathF.Min(HeightCellSize, largestCell * 1.5f), keepsThinParts: false),
        };
        return vertices.Count > ushort.MaxValue ? new IndexedMesh(corners, null, starts) : WithoutCollapsed([.. vertices], indices, starts);
    }

    /// <summary>
    /// Sorts large triangles from top to bottom. Cameras look down on decks with several layers of large faces, so the depth test then
    /// skips shading the lower ones. Small triangles come first in their original order, which keeps shared vertices together.
    /// </summary>
    private static GpuVertex[] SortTopDown(GpuVertex[] corners, int[] starts)
    {
        var sorted = new GpuVertex[corners.Length];
        var next = 0;
        for (var part = 0; part + 1 < starts.Length; part++)
        {
            foreach (
                var triangle in Enumerable.Range(starts[part] / 3, (starts[part + 1] - starts[part]) / 3).OrderByDescending(HeightIfLarge)
            )
            {
                Array.Copy(corners, triangle * 3, sorted, next, 3);
                next += 3;
            }
        }

        return sorted;

        float HeightIfLarge(int triangle)
        {
            var a = corners[triangle * 3].Position;
            var b = corners[(triangle * 3) + 1].Position;
            var c = corners[(triangle * 3) + 2].Position;
            return Vector3.Cross(b - a, c - a).Length() / 2 < LargeTriangleArea ? float.MaxValue : (a.Y + b.Y + c.Y) / 3;
        }
    }

    private static (List<GpuVertex>, int[]) Weld(GpuVertex[] corners)
    {
        var indexByKey = new Dictionary<GpuVertex, int>(corners.Length / 2);
        var vertices = new List<GpuVertex>();
        var indices = new int[corners.Length];
        for (var i = 0; i < corners.Length; i++)
        {
            ref var index = ref CollectionsMarshal.GetValueRefOrAddDefault(indexByKey, corners[i], out var exists);
            if (!exists)
            {
                index = vertices.Count;
                vertices.Add(corners[i]);
            }

            indices[i] = index;
        }

        return (vertices, indices);
    }

    /// <summary>Vertex clustering: all corners in one cell of a grid become one vertex at their mean.</summary>
    /// <param name="keepsThinParts">
    /// Whether the vertices of long triangles use a much finer grid, so that ropes and rails don't collapse.
    /// </param>
    private static (List<GpuVertex>, int[]) Cluster(GpuVertex[] corners, float cell, bool keepsThinParts)
    {
        var kept = keepsThinParts ? CornersOfLongTriangles(corners, cell * 2) : [];
        var indexByKey = new Dictionary<(Vector3, bool), int>();
        var vertices = new List<GpuVertex>();
        var counts = new List<int>();
        var indices = new int[corners.Length];
        for (var i = 0; i < corners.Length; i++)
        {
            var position = corners[i].Position;
            var key = kept.Contains(position) ? (Vector3.Round(position / cell * 8), true) : (Vector3.Round(position / cell), false);
            ref var index = ref CollectionsMarshal.GetValueRefOrAddDefault(indexByKey, key, out var exists);
            if (!exists)
            {
                index = vertices.Count;
                vertices.Add(corners[i]);
                counts.Add(0);
            }

            ref var mean = ref CollectionsMarshal.AsSpan(vertices)[index].Position;
            mean += (position - mean) / ++counts[index];
            indices[i] = index;
        }

        return (vertices, indices);
    }

    private static HashSet<Vector3> CornersOfLongTriangles(GpuVertex[] corners, float length)
    {
        var found = new HashSet<Vector3>();
        for (var i = 0; i < corners.Length; i += 3)
        {
            var a = corners[i].Position;
            var b = corners[i + 1].Position;
            var c = corners[i + 2].Position;
            if (Vector3.Distance(a, b) < length && Vector3.Distance(b, c) < length && Vector3.Distance(c, a) < length)
                continue;
            found.Add(a);
            found.Add(b);
            found.Add(c);
        }

        return found;
    }

    private static IndexedMesh WithoutCollapsed(GpuVertex[] vertices, int[] indices, int[] starts)
    {
        var remaining = new List<ushort>(indices.Length);
        var newStarts = new int[starts.Length];
        for (var part = 0; part + 1 < starts.Length; part++)
        {
            for (var i = starts[part]; i < starts[part + 1]; i += 3)
            {
                var a = indices[i];
                var b = indices[i + 1];
                var c = indices[i + 2];
                if (a != b && b != c && c != a)
                    remaining.AddRange((ushort)a, (ushort)b, (ushort)c);
            }

            newStarts[part + 1] = remaining.Count;
        }

        return new IndexedMesh(vertices, [.. remaining], newStarts);
    }
}
