/*
 * Draws each kind of debris into the mesh builder it is given. NetThrowContent passes these
 * methods to its debris templates and takes the object names from the method names, so renaming a
 * method renames its objects too. Tilted pieces are modelled upright inside a transform that lasts
 * until its using scope ends, which keeps their measurements simple.
 */
using Driftrow.Content.Models;

namespace Driftrow.Content.MiniGames.NetThrow;

/// <summary>The meshes of floating debris, with the waterline at the origin. There may be thousands, so each has few triangles.</summary>
public static class DebrisModels
{
    public static void Plank(MeshBuilder mesh)
    {
        mesh.Slab(new Vector3(0, -0.05f, 0), new Vector3(1.05f, 0.18f, 0.3f), Palette.Planks[2], 0.04f);
        mesh.Slab(new Vector3(0.25f, 0.1f, 0), new Vector3(0.16f, 0.09f, 0.5f), Palette.Beam, 0);
    }

    public static void Log(MeshBuilder mesh)
    {
        // The trunk grows upwards from its base, so the turn of -86 degrees lays it almost flat
        // along +x. Starting at -0.42, about half its length of 0.85, centres it on the origin.
        using (mesh.At(new Vector3(-0.42f, 0.08f, 0), new Vector3(0, 0, -86)))
            mesh.Frustum(Vector3.Zero, bottomRadius: 0.2f, topRadius: 0.19f, height: 0.85f, Palette.Bark, sides: 6, Palette.CutWood);
        using (mesh.At(new Vector3(0, 0.2f, 0), new Vector3(20, 0, -20)))
            mesh.Lathe([new(0.09f, 0), new(0, 0.3f)], Palette.Leaf, 3);
    }

    public static void Bottle(MeshBuilder mesh)
    {
        using var tilted = mesh.At(new Vector3(-0.3f, -0.08f, 0), new Vector3(0, 0, -52));
        // Each point is a radius and a height, and a ring is the band from one point to the next.
        // Ring 1 is thus the label between 0.42 and 0.58, and rings 3 and 4 are the side and the
        // top of the cap.
        mesh.Lathe(
            [new(0.19f, 0), new(0.19f, 0.42f), new(0.19f, 0.58f), new(0.08f, 0.74f), new(0.09f, 0.88f), new(0, 0.88f)],
            static (ring, _) =>
                ring switch
                {
                    1 => Palette.White,
                    3 or 4 => Palette.Red,
                    _ => Palette.LeafLight,
                },
            5
        );
    }

    public static void Canister(MeshBuilder mesh)
    {
        using var tilted = mesh.At(new Vector3(0, -0.15f, 0), new Vector3(12, 0, 18));
        mesh.Slab(Vector3.Zero, new Vector3(0.55f, 0.55f, 0.32f), Palette.Yellow, 0.09f);
        mesh.Frustum(new Vector3(0.12f, 0.54f, 0), bottomRadius: 0.09f, topRadius: 0.09f, height: 0.13f, Palette.Blue, sides: 5);
    }

    public static void Can(MeshBuilder mesh)
    {
        using var tilted = mesh.At(new Vector3(0, -0.12f, 0), new Vector3(0, 0, 24));
        mesh.Lathe([new(0.23f, 0), new(0.23f, 0.42f), new(0.23f, 0.55f)], static (ring, _) => ring == 0 ? Palette.Red : Palette.Steel, 7);
        // The lathe ends at radius 0.23, not 0, so this disc closes the top. Its radius and its 7
        // sides must equal the lathe's for the edges to meet.
        mesh.Disc(new Vector3(0, 0.55f, 0), 0.23f, Palette.Steel.Shade(0.9f), 7);
    }

    public static void Drum(MeshBuilder mesh)
    {
        using var tilted = mesh.At(new Vector3(-0.32f, 0, 0), new Vector3(0, 0, -75));
        // The first point has radius 0 and closes the bottom; the top needs the disc below.
        mesh.Lathe(
            [new(0, 0), new(0.28f, 0), new(0.28f, 0.28f), new(0.28f, 0.44f), new(0.28f, 0.7f)],
            static (ring, _) => ring == 2 ? Palette.White : Palette.Purple,
            6
        );
        mesh.Disc(new Vector3(0, 0.7f, 0), 0.28f, Palette.Steel, 6);
    }

    public static void Sardine(MeshBuilder mesh) => Fish(mesh, Palette.Blue, 1);

    public static void Snapper(MeshBuilder mesh) => Fish(mesh, Palette.Orange, 1.2f);

    private static void Fish(MeshBuilder mesh, Color skin, float size)
    {
        using var scaled = mesh.At(new Vector3(0, 0.1f, 0), scale: new Vector3(size));
        mesh.Ball(Vector3.Zero, new Vector3(0.38f, 0.23f, 0.18f), skin, 1);
        mesh.Cloth(new(0.25f, 0.03f, 0), new(0.58f, 0.32f, 0), new(0.5f, 0.05f, 0), new(0.58f, -0.15f, 0), skin.Shade(0.85f));
        mesh.Cloth(new(-0.12f, 0.15f, 0), new(0.06f, 0.36f, 0), new(0.16f, 0.3f, 0), new(0.18f, 0.1f, 0), skin.Shade(0.85f));
        // One rod serves for both eyes: it is turned to lie along z and runs through the head from
        // -0.13 to 0.13.
        using (mesh.At(new Vector3(-0.19f, 0.07f, -0.13f), new Vector3(90, 0, 0)))
            mesh.Frustum(Vector3.Zero, bottomRadius: 0.05f, topRadius: 0.05f, height: 0.26f, Palette.Ink, sides: 4);
    }
}
