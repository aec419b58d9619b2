/*
 * Builds the background animals as recipes that leave their shapes in the mesh builder they are
 * given. FishCatalog pairs the turtle and the whale with a second recipe for the moving limbs,
 * while the school is one rigid mesh. The flippers are placed in the body's coordinates, but the
 * whale's tail is modelled around its own pivot, which WhaleTailRoot puts back on the body.
 */
using Driftrow.Content.Models;

namespace Driftrow.Content.MiniGames;

/// <summary>The meshes of the sea animals in the background. They face +z.</summary>
public static class BackgroundFishModels
{
    internal static readonly Vector3 WhaleTailRoot = new(0, 0.2f, -1.9f);

    private static readonly Color turtleSkin = Color.Hex(0x9BD67A);
    private static readonly Color whaleSkin = Color.Hex(0x5C86D6);

    public static void School(MeshBuilder mesh)
    {
        for (var i = 0; i < 13; i++)
        {
            // The height range narrows from 1.1 either way for the middle fish, i = 6, to 0.275
            // for the first and last, as 1 - 6 / 8 = 0.25, so the school tapers at both ends.
            using var place = mesh.At(mesh.Between(-1, 1), mesh.Between(-1.1f, 1.1f) * (1 - (MathF.Abs(i - 6) / 8f)), (i - 6) * 0.36f);
            mesh.Ball(Vector3.Zero, new Vector3(0.07f, 0.13f, 0.3f), Color.Hex(0xD8F4FF), 1);
            mesh.Cloth(new(0, 0, -0.2f), new(0, 0.16f, -0.48f), new(0, 0, -0.4f), new(0, -0.16f, -0.48f), Color.Hex(0xD8F4FF));
        }
    }

    public static void Turtle(MeshBuilder mesh)
    {
        mesh.Ball(
            new Vector3(0, 0.12f, 0),
            new Vector3(0.85f, 0.55f, 1.1f),
            Palette.LeafDark,
            2,
            paint: direction => direction.Y < -0.2f ? Palette.Cream : mesh.Vary(Color.Hex(0x4F9A58), 0.18f)
        );
        mesh.Smooth = true;
        mesh.Ball(new Vector3(0, 0.15f, 1.35f), new Vector3(0.34f, 0.34f, 0.44f), turtleSkin, 2);
        FishModels.Eyes(mesh, new Vector3(0.27f, 0.25f, 1.48f), 0.12f);
    }

    public static void TurtleFlippers(MeshBuilder mesh)
    {
        mesh.Smooth = true;
        foreach (var side in new[] { -1, 1 })
        {
            FishModels.Fin(mesh, new Vector3(side * 0.75f, 0, 0.65f), 145, new Vector2(0.28f, 0.62f), turtleSkin);
            FishModels.Fin(mesh, new Vector3(side * 0.5f, -0.05f, -0.8f), 110, new Vector2(0.2f, 0.38f), turtleSkin);
        }
    }

    public static void Whale(MeshBuilder mesh)
    {
        mesh.Smooth = true;
        Vector2[] outline =
        [
            new(0.5f, -2.1f),
            new(0.95f, -1.2f),
            new(1.3f, 0),
            new(1.35f, 1),
            new(1.1f, 1.8f),
            new(0.6f, 2.25f),
            new(0, 2.4f),
        ];
        // The outline holds pairs of radius and height, and the quarter turn lays its axis along z
        // with the nose at 2.4. Sides 9 to 11, 0 and 1 form one white band.
        using (mesh.At(Vector3.Zero, new Vector3(90, 0, 0)))
            mesh.Lathe(outline, static (_, side) => side is <= 1 or >= 9 ? Palette.White : whaleSkin, 12);
        FishModels.Eyes(mesh, new Vector3(1.17f, 0.05f, 1.4f), 0.2f);
        foreach (var side in new[] { -1, 1 })
            FishModels.Fin(mesh, new Vector3(side * 1.28f, -0.35f, 0.5f), 130, new Vector2(0.34f, 0.65f), whaleSkin.Shade(0.85f));
    }

    public static void WhaleTail(MeshBuilder mesh)
    {
        mesh.Smooth = true;
        // Starts inside the body, at z = -1.9 + 0.3 = -1.6, so that no gap shows where the body's
        // outline ends with a radius of 0.5.
        mesh.Tube([new(0, -0.2f, 0.3f), new(0, -0.05f, -0.6f), new(0, 0.4f, -1.2f)], static t => 0.62f - (0.44f * t), whaleSkin, 8);
        foreach (var lean in new[] { 10, 100 })
            FishModels.Fin(mesh, new Vector3(0, 0.35f, -1.15f), lean, new Vector2(0.34f, 0.6f), whaleSkin);
    }
}
