/*
 * Builds a palm from a stack of ever more tilted trunk segments and a crown of coconuts and
 * fronds. Palm puts a sand mound under Tree, which can also stand alone. Tree draws the crown in a
 * transform at the position that Trunk returns, so the crown follows any height.
 */
namespace Driftrow.Content.Models.Nature;

public static class Palms
{
    private const int Joints = 6;
    private const int Fronds = 8;

    private static readonly Color[] greens = [Palette.LeafLight, Palette.Leaf, Palette.LeafDark];

    /// <summary>A leaning palm with coconuts on a mound of sand; the crown sways in the wind.</summary>
    public static void Palm(MeshBuilder mesh, float height = 3.9f)
    {
        mesh.Lathe([new(1.02f, 0), new(0.92f, 0.32f)], Palette.WetSand, 9);
        mesh.Lathe([new(0.92f, 0.32f), new(0.6f, 0.46f), new(0, 0.5f)], Palette.Sand, 9);
        Tree(mesh, height);
    }

    /// <summary>The palm without its mound, for islands.</summary>
    public static void Tree(MeshBuilder mesh, float height = 3.9f)
    {
        // Sway is a setting of the builder that applies to what is drawn next, so it is set before
        // the trunk and cleared after the crown to keep later shapes still.
        mesh.Sway = 0.012f;
        mesh.SwayFrom = 0.6f;
        var top = Trunk(mesh, height);
        using (mesh.At(top, new Vector3(6, 0, -14)))
        {
            for (var i = 0; i < 3; i++)
            {
                using (mesh.At(0, -0.1f, 0, i * 120))
                    mesh.Ball(new Vector3(0, 0, 0.2f), 0.155f, Color.Hex(0x7A4B2A), 1);
            }

            for (var i = 0; i < Fronds; i++)
            {
                // Fronds are 45 degrees apart, and a shift of up to 8 either way leaves at least
                // 29 between neighbours.
                using (mesh.At(0, 0, 0, (i * 360f / Fronds) + mesh.Between(-8, 8)))
                {
                    Frond(mesh, mesh.Between(1.9f, 2.35f), mesh.Between(18, 34), greens[i % 3]);
                }
            }
        }

        mesh.Sway = 0;
    }

    /// <summary>Draws an increasingly leaning trunk of stacked rings and returns the position of its top.</summary>
    private static Vector3 Trunk(MeshBuilder mesh, float height)
    {
        var step = height / Joints;
        // Starts below the mound's top of 0.5, so the trunk is rooted in the sand.
        var at = new Vector3(0, 0.3f, 0);
        for (var i = 0; i < Joints; i++)
        {
            // From first to last segment, the tilt grows from 0 to 6 degrees around x and from
            // -3.4 to -20.4 around z.
            var lean = new Vector3(i * 1.2f, 0, (i + 1) * -3.4f);
            var radius = 0.27f - (0.12f * i / Joints);
            using (mesh.At(at, lean))
            {
                // Each segment widens upwards, from 0.227 to 0.302 for the first, and the next
                // starts narrower; the disc closes the ledge between them.
                mesh.Lathe([new(radius * 0.84f, 0), new(radius * 1.12f, step)], i % 2 == 0 ? Palette.Bark : Palette.Bark.Shade(0.91f), 7);
                mesh.Disc(new Vector3(0, step, 0), radius * 1.12f, Palette.Bark.Shade(1.05f), 7);
            }

            // Steps along the tilted axis, not straight up, so the next segment starts at the
            // centre of this one's top.
            at += Vector3.Transform(new Vector3(0, step, 0), Angles.ToRotation(lean));
        }

        return at;
    }

    /// <summary>A leaf that rises, bends over and hangs, folded along its middle.</summary>
    internal static void Frond(MeshBuilder mesh, float length, float rise, Color color)
    {
        const int Steps = 4;
        var spine = Vector3.Zero;
        var angle = rise * Angles.ToRadians;
        for (var i = 0; i < Steps; i++)
        {
            var next = spine + (new Vector3(0, MathF.Sin(angle), MathF.Cos(angle)) * length / Steps);
            // About 25 degrees per step: a rise of 18 becomes -7, -32 and -58, so the leaf first
            // climbs and then hangs.
            angle -= 0.44f;
            foreach (var side in new[] { -1, 1 })
            {
                var (near, far) = (Rim(spine, i, side), Rim(next, i + 1, side));
                var tone = color.Shade((side > 0 ? 1.06f : 0.95f) * (0.92f + (0.05f * i)));
                if (side > 0)
                    mesh.Cloth(spine, next, far, near, tone);
                else
                    mesh.Cloth(near, far, next, spine, tone);
            }

            spine = next;
        }

        static Vector3 Rim(Vector3 spine, int step, int side)
        {
            // Runs from 0.05 to 0.99, which keeps the sine positive at both ends. The exponent
            // 0.62 moves the widest point from the middle to about a third of the length.
            var fraction = (step / (float)Steps * 0.94f) + 0.05f;
            var width = (0.44f * MathF.Sin(MathF.PI * MathF.Pow(fraction, 0.62f))) + 0.01f;
            return spine + new Vector3(side * width, width * -0.45f, -0.05f);
        }
    }
}
