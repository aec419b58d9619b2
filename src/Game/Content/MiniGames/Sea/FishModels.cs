/*
 * Builds the catchable fish from a few shared shapes: a turned body with fins and eyes, and a
 * separate two-lobed tail. The public recipes only choose colours and size. Body and tail are
 * separate meshes so that FishCatalog can swing the tail around TailRoot. Eyes and Fin also serve
 * the background animals.
 */
using Driftrow.Content.Models;

namespace Driftrow.Content.MiniGames;

/// <summary>The meshes of the catchable fish: about two units long, centred on the origin, facing +z and modelled on both sides.</summary>
public static class FishModels
{
    /// <summary>
    /// Applied to the big body by its placement and to the big tail by a parameter; FishCatalog
    /// multiplies the tail joint by it too, which keeps the three together.
    /// </summary>
    internal const float BigSize = 1.45f;

    /// <summary>
    /// Lies just inside the body, which ends at z = -0.85, so the tail stays attached while it
    /// swings.
    /// </summary>
    internal static readonly Vector3 TailRoot = new(0, 0, -0.72f);

    public static void BlueFish(MeshBuilder mesh) => Body(mesh, Color.Hex(0x3F8DF5), Color.Hex(0x3F8DF5), Palette.Yellow);

    public static void Clownfish(MeshBuilder mesh) => Body(mesh, Color.Hex(0xFF7F2A), Palette.White, Color.Hex(0xFF6A1F));

    public static void PinkFish(MeshBuilder mesh) => Body(mesh, Color.Hex(0xFF6FA5), Color.Hex(0xFFA9C9), Palette.Yellow);

    public static void BigFish(MeshBuilder mesh)
    {
        using (mesh.At(Vector3.Zero, scale: new Vector3(BigSize, BigSize * 1.1f, BigSize)))
            Body(mesh, Color.Hex(0xFFC93C), Color.Hex(0xF2704A), Color.Hex(0xD9573C));
    }

    public static void YellowTail(MeshBuilder mesh) => Tail(mesh, Palette.Yellow, 1);

    public static void OrangeTail(MeshBuilder mesh) => Tail(mesh, Color.Hex(0xFF6A1F), 1);

    public static void BigTail(MeshBuilder mesh) => Tail(mesh, Color.Hex(0xD9573C), BigSize);

    /// <summary>Adds a mirrored pair of eyes; <paramref name="at"/> is the position of the right one.</summary>
    internal static void Eyes(MeshBuilder mesh, Vector3 at, float size)
    {
        foreach (var side in new[] { -1, 1 })
        {
            var eye = at with { X = at.X * side };
            mesh.Ball(eye, new Vector3(size * 0.6f, size, size), Color.White, 2);
            // The pupil reaches 0.36 + 0.4 = 0.76 of the size outwards and the white only 0.6, so
            // the pupil stands out from the eyeball instead of vanishing in it.
            mesh.Ball(
                eye + (new Vector3(side * 0.36f, 0.1f, 0.16f) * size),
                new Vector3(0.4f, 0.62f, 0.62f) * size,
                Color.Hex(0x2A1F2E),
                1
            );
        }
    }

    /// <summary>Adds a thin rounded fin in the plane of the body, tilted back by <paramref name="lean"/> degrees.</summary>
    internal static void Fin(MeshBuilder mesh, Vector3 at, float lean, Vector2 size, Color color)
    {
        // A lean of 0 points up, 90 straight back and more than 90 downwards. The centre lies at
        // 0.8 of the half height, which sinks the fin's foot 0.2 of it below the attachment point
        // and into the body.
        using (mesh.At(at, new Vector3(-lean, 0, 0)))
            mesh.Ball(new Vector3(0, size.Y * 0.8f, 0), new Vector3(0.07f, size.Y, size.X), color, 1);
    }

    private static void Body(MeshBuilder mesh, Color skin, Color stripes, Color fins)
    {
        mesh.Smooth = true;
        mesh.Emission = 0.08f;
        Vector2[] outline =
        [
            new(0, -0.85f),
            new(0.2f, -0.7f),
            new(0.42f, -0.45f),
            new(0.53f, -0.25f),
            new(0.6f, 0),
            new(0.6f, 0.2f),
            new(0.52f, 0.52f),
            new(0.32f, 0.8f),
            new(0, 0.92f),
        ];
        // Turns the upright outline to lie along z and flattens the width to 0.6, so the widest
        // radius of 0.6 becomes 0.36 to each side. The zero radii at both ends of the outline
        // close the body.
        using (mesh.At(Vector3.Zero, new Vector3(90, 0, 0), new Vector3(0.6f, 1, 1)))
            mesh.Lathe(outline, (ring, _) => ring is 2 or 4 ? stripes : skin, 8);
        Fin(mesh, new Vector3(0, 0.38f, 0.1f), 40, new Vector2(0.3f, 0.34f), fins);
        Fin(mesh, new Vector3(0, -0.4f, 0), 140, new Vector2(0.18f, 0.24f), fins);
        Eyes(mesh, new Vector3(0.24f, 0.14f, 0.5f), 0.19f);
    }

    private static void Tail(MeshBuilder mesh, Color color, float size)
    {
        mesh.Smooth = true;
        mesh.Emission = 0.08f;
        // The lobes point 38 degrees above and below straight back. They start at the origin
        // because FishCatalog moves the whole part to the joint.
        foreach (var lean in new[] { 52, 128 })
            Fin(mesh, Vector3.Zero, lean, new Vector2(0.24f, 0.42f) * size, color);
    }
}
