/*
 * Builds a crate, a barrel and a sack, each standing on y 0. An omitted colour falls back to a
 * default; for the barrel it concerns the hoops alone. The crate's dimensions are all multiples of
 * its size, except the bevel.
 */
namespace Driftrow.Content.Models.Props;

/// <summary>Crates, barrels and sacks.</summary>
public static class Boxes
{
    public static readonly Color Wood = Color.Hex(0xD99A57);
    public static readonly Color PaleWood = Color.Hex(0xE7B070);

    public static void Crate(MeshBuilder mesh, float size = 1, Color? color = null)
    {
        var tint = color ?? Wood;
        var beam = size * 0.16f;
        // Half a beam is 0.08, so beams end at 0.42 + 0.08 = 0.5 of the size, 0.05 outside the
        // panels.
        var edge = size * 0.42f;
        mesh.Slab(Vector3.Zero, new Vector3(size * 0.9f, size * 0.94f, size * 0.9f), tint.Shade(0.88f), 0);
        foreach (var side in new[] { -1, 1 })
        {
            foreach (var other in new[] { -1, 1 })
            {
                mesh.Slab(new Vector3(side * edge, 0, other * edge), new Vector3(beam, size * 0.85f, beam), tint.Shade(1.08f), 0);
            }

            mesh.Slab(new Vector3(side * edge, size * 0.84f, 0), new Vector3(beam, beam, size), tint.Shade(1.12f), 0.025f);
            // Length 0.68 plus two beams of 0.16 makes 1, so these fit exactly between the beams
            // along z.
            mesh.Slab(new Vector3(0, size * 0.84f, side * edge), new Vector3(size * 0.68f, beam, beam), tint.Shade(1.12f), 0.025f);
            mesh.Slab(new Vector3(0, 0, side * edge), new Vector3(size * 0.68f, beam, beam), tint.Shade(1.04f), 0);
        }
    }

    public static void Barrel(MeshBuilder mesh, Color? band = null)
    {
        var hoop = band ?? Color.Hex(0x4FA9A8);
        // Six profile points make rings 0 to 4; rings 1 and 3 are the narrow ones, at heights 0.2
        // to 0.3 and 0.6 to 0.7.
        Color Skin(int ring, int side) => ring is 1 or 3 ? hoop : Color.Hex(0xC98347).Shade(side % 2 == 0 ? 1.03f : 0.96f);
        mesh.Lathe([new(0.37f, 0), new(0.43f, 0.2f), new(0.45f, 0.3f), new(0.45f, 0.6f), new(0.43f, 0.7f), new(0.37f, 0.9f)], Skin, 10);
        // Lies 0.03 below the rim, so the staves stand out around the lid.
        mesh.Disc(new Vector3(0, 0.87f, 0), 0.37f, Color.Hex(0xEDC084), 10);
    }

    public static void Sack(MeshBuilder mesh, Color? color = null)
    {
        var cloth = color ?? Color.Hex(0xE5C999);
        mesh.Lathe([new(0.3f, 0), new(0.4f, 0.16f), new(0.36f, 0.42f), new(0.14f, 0.58f), new(0.2f, 0.7f)], cloth, 8);
        // The ribbon's radius of 0.165 exceeds that of the neck, 0.14 at height 0.58, so it shows
        // outside the cloth.
        mesh.Lathe([new(0.165f, 0.55f), new(0.165f, 0.61f)], Palette.Red, 8);
        mesh.Disc(new Vector3(0, 0.68f, 0), 0.19f, cloth.Shade(0.8f), 8);
    }
}
