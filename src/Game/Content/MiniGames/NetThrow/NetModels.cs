using Driftrow.Content.Models;
using Driftrow.Content.Models.Items;
using Driftrow.Content.Models.Props;

namespace Driftrow.Content.MiniGames.NetThrow;

/// <summary>The meshes of the casting net, its drying rack and the gear on the float.</summary>
public static class NetModels
{
    public const float Radius = 1.75f;

    /// <summary>
    /// The vertical distance from the top knot to the rim. The net is hauled at height 0.5, which puts the rim at sea level.
    /// </summary>
    public const float Depth = 1.05f;

    private static readonly Color twine = Color.Hex(0xFFF0C8);

    /// <summary>The open net: a dome of diamond meshes below the knot at the origin, with floats along its rim.</summary>
    public static void CastingNet(MeshBuilder mesh)
    {
        const int Strands = 14,
            Rows = 6;
        static Vector3 Knot(float strand, int row)
        {
            var down = row / (float)Rows;
            return Vector3.Transform(new Vector3(0, -Depth * MathF.Pow(down, 1.5f), Radius * down), Angles.Yaw(strand * 360 / Strands));
        }

        for (var strand = 0; strand < Strands; strand++)
        {
            // Two strings start here and wind down in opposite directions. Where they cross others, they form the diamonds.
            foreach (var twist in new[] { -0.5f, 0.5f })
            {
                mesh.Tube([.. Enumerable.Range(0, Rows + 1).Select(row => Knot(strand + (twist * row), row))], _ => 0.028f, twine, 3);
            }

            mesh.Ball(Knot(strand, Rows), 0.15f, strand % 2 == 0 ? Palette.Coral : Palette.White, 1);
        }

        mesh.Ring(new Vector3(0, -Depth, 0), Radius, thickness: 0.055f, static _ => Palette.Orange, parts: Strands * 2, sides: 4);
        mesh.Ball(Vector3.Zero, 0.16f, Palette.Orange, 1);
    }

    /// <summary>The net gathered into a bundle that hangs from the origin.</summary>
    public static void Bundle(MeshBuilder mesh)
    {
        mesh.Lathe(
            [new(0, -0.78f), new(0.25f, -0.72f), new(0.27f, -0.55f), new(0.19f, -0.38f), new(0.1f, -0.2f), new(0.04f, 0)],
            static (ring, side) => (ring + side) % 2 == 0 ? twine : Palette.DampSand,
            12
        );
        mesh.Ring(new Vector3(0, -0.14f, 0), radius: 0.075f, thickness: 0.035f, static _ => Palette.Orange, parts: 8, sides: 4);
        for (var buoy = 0; buoy < 8; buoy++)
        {
            using (mesh.At(0, -0.72f, 0, buoy * 45))
                mesh.Ball(new Vector3(0, 0, 0.25f), 0.09f, buoy % 2 == 0 ? Palette.Coral : Palette.White, 1);
        }
    }

    /// <summary>A net that hangs from a bar between two posts. The front faces -z.</summary>
    public static void Rack(MeshBuilder mesh)
    {
        const int Columns = 6,
            Rows = 6;
        const float Half = 0.72f,
            Top = 1.55f;
        static Vector3 Knot(float column, int row) =>
            new(((2 * column / Columns) - 1) * Half, Top - (row * 0.22f), -0.05f - (0.012f * row * row));

        foreach (var x in new[] { -Half - 0.14f, Half + 0.14f })
            mesh.Frustum(new Vector3(x, 0, 0), bottomRadius: 0.1f, topRadius: 0.08f, Top + 0.22f, Palette.Post, sides: 7, Palette.CutWood);
        mesh.Tube([new Vector3(-Half - 0.3f, Top, 0), new Vector3(Half + 0.3f, Top, 0)], _ => 0.06f, Palette.Beam);
        for (var column = 0; column < Columns; column++)
        {
            // Two mirrored zigzags per column form the diamonds.
            foreach (var side in new[] { 0, 1 })
            {
                mesh.Tube(
                    [.. Enumerable.Range(0, Rows + 1).Select(row => Knot(column + (row % 2 == 0 ? 0.5f : side), row))],
                    _ => 0.024f,
                    Palette.Teal,
                    3
                );
            }

            mesh.Ball(Knot(column + 0.5f, Rows), 0.11f, column % 2 == 0 ? Palette.Coral : Palette.White, 1);
        }

        using (mesh.At(new Vector3(0.25f, 0.95f, -0.2f), new Vector3(-70, 0, 0), new Vector3(0.8f)))
            Catches.Starfish(mesh);
    }

    /// <summary>The props around the thrower on the float; they leave the throwing direction, +z, clear.</summary>
    public static void Gear(MeshBuilder mesh)
    {
        using (mesh.At(-1.35f, 0, -1.2f, 15))
            Boxes.Crate(mesh, 0.8f);
        using (mesh.At(-1.35f, 0.78f, -1.2f, 40))
            Catches.Fish(mesh);
        using (mesh.At(new Vector3(1.35f, 0, -1.25f), scale: new Vector3(0.85f)))
            Boxes.Barrel(mesh);
        for (var turn = 0; turn < 3; turn++)
            mesh.Ring(
                new Vector3(-1.3f, 0.07f + (turn * 0.09f), 0.3f),
                0.32f - (turn * 0.03f),
                thickness: 0.06f,
                static _ => Palette.Rope,
                parts: 12,
                sides: 5
            );
    }
}
