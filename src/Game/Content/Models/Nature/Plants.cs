/*
 * Draws bushes, flowers and rocks around the origin of the current transform, so callers place
 * them with At. Bush sets and clears the builder's sway itself, while Flower and Rock use whatever
 * the caller has set.
 */
namespace Driftrow.Content.Models.Nature;

/// <summary>Bushes, flowers and rocks.</summary>
public static class Plants
{
    public static void Bush(MeshBuilder mesh, float size = 1)
    {
        mesh.Sway = 0.02f;
        for (var i = 0; i < 4; i++)
        {
            var radius = mesh.Between(0.34f, 0.46f) * size;
            using (mesh.At(0, 0, 0, (i * 90) + 30))
            {
                // The first ball sits higher and in the centre; the others stand 0.34 out at 120,
                // 210 and 300 degrees.
                var position = new Vector3(0, i == 0 ? 0.46f : 0.3f, i == 0 ? 0 : 0.34f) * size;
                mesh.Ball(
                    position,
                    new Vector3(radius, radius * 0.9f, radius),
                    i % 2 == 0 ? Color.Hex(0x6FCB55) : Color.Hex(0x58B84F),
                    2,
                    0.1f
                );
            }
        }

        // Ends at 0 whatever it was before, so a caller that wants sway afterwards has to set it
        // again.
        mesh.Sway = 0;
    }

    public static void Flower(MeshBuilder mesh, Color color, float height = 0.55f)
    {
        mesh.Tube([Vector3.Zero, new Vector3(0, height, 0)], _ => 0.035f, Palette.LeafDark, 4);
        mesh.Ball(new Vector3(0, height, 0), 0.19f, color, 1);
        // The leaf's centre is 0.12 out and its half length 0.13, so its inner end just reaches
        // into the stem.
        using (mesh.At(0, height * 0.35f, 0, 40))
            mesh.Ball(new Vector3(0, 0, 0.12f), new Vector3(0.06f, 0.03f, 0.13f), Palette.Leaf, 1);
    }

    /// <summary>A rock, light on top and dark where it is wet; its middle lies at the origin.</summary>
    public static void Rock(MeshBuilder mesh, float radius) =>
        mesh.Ball(
            Vector3.Zero,
            new Vector3(radius, radius * 0.75f, radius * 0.9f),
            Palette.Stone,
            3,
            0.13f,
            direction =>
                direction.Y switch
                {
                    > 0.45f => Palette.StoneLight,
                    < -0.1f => Palette.StoneDark,
                    _ => Palette.Stone,
                }
        );
}
