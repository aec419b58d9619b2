namespace Driftrow.Content.Models.Raft;

/// <summary>Rails and beaches for the sides of a tile that border on water. They run along x and face +z.</summary>
public static class TileEdges
{
    /// <summary>The width of the beach from the tile's edge to the waterline.</summary>
    public const float BeachWidth = 1.05f;

    /// <summary>The beach's profile: distance from the tile's edge, height, and the colour of the band that ends there.</summary>
    private static readonly (float Away, float Height, Color Color)[] slope =
    [
        (0, 0, Palette.Sand),
        (0.5f, -0.14f, Palette.Sand.Shade(1.03f)),
        (0.85f, -0.4f, Palette.DampSand),
        (1.2f, -0.78f, Palette.WetSand),
        (1.7f, -1.4f, Palette.WetSand),
    ];

    /// <summary>A log bound with rope.</summary>
    public static void Log(MeshBuilder mesh, float length = Tiles.Pitch)
    {
        using (mesh.At(new Vector3(-length / 2, -0.06f, 0), new Vector3(0, 0, -90)))
        {
            mesh.Frustum(Vector3.Zero, bottomRadius: 0.19f, topRadius: 0.19f, length - 0.02f, Palette.Rail, sides: 8, Palette.CutWood);
            foreach (var at in new[] { 0.45f, length - 0.6f })
                mesh.Lathe([new(0.225f, at), new(0.225f, at + 0.2f)], Palette.Rope);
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
            mesh.Frustum(
                new Vector3(x, 0.05f, 0),
                bottomRadius: 0.085f,
                topRadius: 0.07f,
                height: 0.62f,
                Palette.Post,
                sides: 6,
                Palette.CutWood
            );
            mesh.Frustum(new Vector3(x, 0.44f, 0), bottomRadius: 0.1f, topRadius: 0.1f, height: 0.09f, Palette.Rope, sides: 6);
        }

        for (var i = -1; i < posts; i++)
        {
            var x = (i * step) - ((length - step) / 2);
            var from = new Vector3(MathF.Max(x, -length / 2), 0.48f, 0);
            var to = new Vector3(MathF.Min(x + step, length / 2), 0.48f, 0);
            if (i < 0)
                from.Y -= 0.12f;
            if (i == posts - 1)
                to.Y -= 0.12f;
            var middle = i < 0 || i == posts - 1 ? Vector3.Lerp(from, to, 0.5f) : Vector3.Lerp(from, to, 0.5f) - new Vector3(0, 0.12f, 0);
            mesh.Tube([from, middle, to], _ => 0.028f, Palette.Rope, 4);
        }
    }

    /// <summary>A beach that slopes into the water.</summary>
    public static void Shore(MeshBuilder mesh, float length = Tiles.Pitch)
    {
        var half = length / 2;
        for (var i = 1; i < slope.Length; i++)
        {
            var (near, high, _) = slope[i - 1];
            var (far, low, color) = slope[i];
            mesh.Quad(new(half, high, near), new(-half, high, near), new(-half, low, far), new(half, low, far), color);
        }
    }

    /// <summary>The quarter circle between two shores, towards +x and +z.</summary>
    public static void ShoreCorner(MeshBuilder mesh)
    {
        const int Segments = 5;
        static Vector3 At(int segment, float distance, float height)
        {
            var (x, z) = MathF.SinCos(segment * MathF.PI / 2 / Segments);
            return new Vector3(x * distance, height, z * distance);
        }

        for (var segment = 0; segment < Segments; segment++)
        {
            for (var i = 1; i < slope.Length; i++)
            {
                var (near, high, _) = slope[i - 1];
                var (far, low, color) = slope[i];
                mesh.Quad(At(segment, near, high), At(segment, far, low), At(segment + 1, far, low), At(segment + 1, near, high), color);
            }
        }
    }
}
