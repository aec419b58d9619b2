using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Content.Models.Raft;

/// <summary>What closes a tile towards the water. Pieces run along x and look out along z.</summary>
public static class TileEdges
{
    /// <summary>A log bound with rope.</summary>
    public static void Log(MeshBuilder mesh, float length = Tiles.Pitch)
    {
        using (mesh.At(new Vector3(-length / 2, -0.06f, 0), new Vector3(0, 0, -90)))
        {
            mesh.Frustum(Vector3.Zero, 0.19f, 0.19f, length - 0.02f, Palette.Rail, 8, Palette.CutWood);
            foreach (var at in new[] { 0.45f, length - 0.6f }) mesh.Turned([new(0.225f, at), new(0.225f, at + 0.2f)], Palette.Rope);
        }
    }

    /// <summary>Posts with a slack rope, on top of a log.</summary>
    public static void Rail(MeshBuilder mesh, float length = Tiles.Pitch)
    {
        Log(mesh, length);
        var posts = (int)MathF.Round(length / 2);
        var step = length / posts;
        for (var i = 0; i < posts; i++)
        {
            var x = (i * step) - ((length - step) / 2);
            mesh.Frustum(new Vector3(x, 0.05f, 0), 0.085f, 0.07f, 0.62f, Palette.Post, 6, Palette.CutWood);
            mesh.Frustum(new Vector3(x, 0.44f, 0), 0.1f, 0.1f, 0.09f, Palette.Rope, 6);
        }

        for (var i = -1; i < posts; i++)
        {
            var x = (i * step) - ((length - step) / 2);
            var from = new Vector3(MathF.Max(x, -length / 2), 0.48f, 0);
            var to = new Vector3(MathF.Min(x + step, length / 2), 0.48f, 0);
            if (i < 0) from.Y -= 0.12f;
            if (i == posts - 1) to.Y -= 0.12f;
            var middle = i < 0 || i == posts - 1 ? Vector3.Lerp(from, to, 0.5f) : Vector3.Lerp(from, to, 0.5f) - new Vector3(0, 0.12f, 0);
            mesh.Tube([from, middle, to], _ => 0.028f, Palette.Rope, 4);
        }
    }

    /// <summary>A beach that slopes into the water.</summary>
    public static void Shore(MeshBuilder mesh, float length = Tiles.Pitch)
    {
        var half = length / 2;
        Vector3 At(float x, float way) => new(x, -1.3f * way * way, way * 2.2f);
        for (var i = 0; i < 3; i++)
        {
            var (near, far) = (i / 3f, (i + 1) / 3f);
            mesh.Quad(At(half, near), At(-half, near), At(-half, far), At(half, far), Color.Lerp(Palette.Sand, Palette.WetSand, near * 0.8f));
        }
    }

    /// <summary>The quarter circle between two shores, towards +x and +z.</summary>
    public static void ShoreCorner(MeshBuilder mesh)
    {
        Vector3 At(int turn, float way)
        {
            var (x, z) = MathF.SinCos(turn * MathF.PI / 8);
            return new Vector3(x * way * 2.2f, -1.3f * way * way, z * way * 2.2f);
        }

        for (var turn = 0; turn < 4; turn++)
        {
            for (var i = 0; i < 3; i++)
            {
                var (near, far) = (i / 3f, (i + 1) / 3f);
                mesh.Quad(At(turn, near), At(turn, far), At(turn + 1, far), At(turn + 1, near), Color.Lerp(Palette.Sand, Palette.WetSand, near * 0.8f));
            }
        }
    }
}
