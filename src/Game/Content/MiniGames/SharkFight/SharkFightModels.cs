/*
 * Draws the fight's props from primitives into a MeshBuilder, each public method around its own
 * origin. WarningPost passes the sign and the bell to private helpers, which draw in local
 * coordinates. The transform from mesh.At applies until it is disposed, so the using scopes decide
 * which parts it moves. Settings such as Smooth and Emission stay on the builder until they are
 * changed.
 */
using Driftrow.Content.Models;
using Driftrow.Content.Models.Props;

namespace Driftrow.Content.MiniGames.SharkFight;

/// <summary>The meshes of the shark fight and of its warning post on the raft.</summary>
public static class SharkFightModels
{
    /// <summary>A yellow warning sign with a fin, and an alarm bell on a post. The front faces -z.</summary>
    public static void WarningPost(MeshBuilder mesh)
    {
        mesh.Slab(Vector3.Zero, new Vector3(1.9f, 0.14f, 0.5f), Palette.Beam);
        mesh.Slab(new Vector3(-0.55f, 0, 0.05f), new Vector3(0.14f, 1.5f, 0.14f), Palette.Post, 0.03f);
        // WarningSign draws the sign lying flat with its picture on top. The pitch of -72 degrees
        // stands it up to face -z, leaning 18 degrees from upright.
        using (mesh.At(new Vector3(-0.55f, 1.35f, -0.12f), new Vector3(-72, 0, 0)))
            WarningSign(mesh);

        mesh.Slab(new Vector3(0.8f, 0, 0.05f), new Vector3(0.16f, 2.1f, 0.16f), Palette.Post, 0.03f);
        mesh.Box(new Vector3(0.55f, 1.85f, 0.05f), new Vector3(0.8f, 0.13f, 0.13f), Palette.Beam, 0.03f);
        // The bell's profile is 0.62 high, so its tip ends at 1.25 + 0.62 = 1.87, inside the beam
        // it hangs from.
        using (mesh.At(0.38f, 1.25f, 0.05f))
            Bell(mesh);
        using (mesh.At(new Vector3(0.25f, 0.55f, -0.12f), new Vector3(-68, 0, 0), new Vector3(0.8f)))
            Leisure.LifeRing(mesh);
    }

    /// <summary>A paddle, held at the origin, whose blade points along +z.</summary>
    public static void Paddle(MeshBuilder mesh)
    {
        mesh.Tube([new Vector3(0, 0, -0.2f), new Vector3(0, 0, 0.75f)], _ => 0.04f, Palette.Post, 7);
        mesh.Ball(new Vector3(0, 0, -0.2f), 0.06f, Palette.Beam, 1);
        // A lathe turns its profile around y, so the pitch of 90 degrees lays the blade along z.
        // The scale of 0.22 flattens the round shape: a radius of 0.185 becomes about 0.04 in
        // thickness. The blade starts at 0.65, before the shaft ends at 0.75, so no gap shows.
        using var blade = mesh.At(new Vector3(0, 0, 0.65f), new Vector3(90, 0, 0), new Vector3(1, 1, 0.22f));
        mesh.Lathe(
            [new(0.04f, 0), new(0.15f, 0.16f), new(0.18f, 0.34f), new(0.185f, 0.42f), new(0.185f, 0.5f), new(0.14f, 0.62f), new(0, 0.66f)],
            static (ring, _) =>
                ring switch
                {
                    2 or 4 or 5 => Palette.Coral,
                    3 => Palette.White,
                    _ => Palette.CutWood,
                },
            10
        );
    }

    /// <summary>A white arm that has its paw at the origin and extends along -z.</summary>
    public static void Arm(MeshBuilder mesh)
    {
        mesh.Smooth = true;
        // The radius tapers from 0.17 at the far end to 0.17 - 0.06 = 0.11 at the paw.
        mesh.Tube(
            [new Vector3(0, 0, -1.6f), new Vector3(0, 0, -0.5f), Vector3.Zero],
            static along => 0.17f - (0.06f * along),
            Color.White,
            12
        );
        mesh.Ball(Vector3.Zero, new Vector3(0.15f, 0.135f, 0.16f), Color.White, 3);
        // Squaring the index sets both outer fingers back by the same 0.02, so the middle one
        // reaches furthest.
        for (var finger = -1; finger <= 1; finger++)
            mesh.Ball(new Vector3(finger * 0.08f, 0.05f, 0.12f - (finger * finger * 0.02f)), 0.062f, Color.White, 2);
    }

    /// <summary>The shark's target: an open chest between a barrel and a sack. The front faces -z.</summary>
    public static void Hoard(MeshBuilder mesh)
    {
        Seaside.Treasure(mesh);
        using (mesh.At(new Vector3(-1.3f, 0, 0.1f), scale: new Vector3(0.8f)))
            Boxes.Barrel(mesh, Palette.Coral);
        using (mesh.At(new Vector3(1.25f, 0, 0), new Vector3(0, 160, 0), new Vector3(0.85f)))
            Loot.Sack(mesh);
    }

    private static void WarningSign(MeshBuilder mesh)
    {
        // The turn applies to the two triangles and ends before the fin is drawn. The yellow one
        // is narrower but 0.015 taller than the red one, which leaves a red border.
        using (mesh.At(0, 0, 0, 60))
        {
            mesh.Frustum(Vector3.Zero, bottomRadius: 0.88f, topRadius: 0.88f, height: 0.07f, Palette.Red, sides: 3);
            mesh.Frustum(Vector3.Zero, bottomRadius: 0.68f, topRadius: 0.68f, height: 0.085f, Palette.Yellow, sides: 3);
        }

        Vector3[] fin =
        [
            new(-0.24f, 0.095f, -0.16f),
            new(-0.16f, 0.095f, 0.06f),
            new(-0.02f, 0.095f, 0.2f),
            new(0.14f, 0.095f, 0.26f),
            new(0.11f, 0.095f, 0.04f),
            new(0.22f, 0.095f, -0.16f),
        ];
        // A fan around the middle of the fin's base: six outline points give five triangles. The
        // fin lies at 0.095, above the yellow face at 0.085, so the surfaces don't flicker.
        for (var corner = 0; corner + 1 < fin.Length; corner++)
            mesh.Triangle(new Vector3(0, 0.095f, -0.16f), fin[corner], fin[corner + 1], Palette.Ink);
        // The discs are 0.19 wide but 0.16 apart, so they overlap into a band of waves, just above
        // the fin's height.
        for (var wave = -2; wave <= 2; wave++)
            mesh.Disc(new Vector3(wave * 0.16f, 0.1f, -0.22f), 0.095f, Palette.Teal);
    }

    private static void Bell(MeshBuilder mesh)
    {
        mesh.Emission = 0.15f;
        mesh.Lathe(
            [new(0, 0.02f), new(0.3f, 0), new(0.28f, 0.07f), new(0.2f, 0.18f), new(0.17f, 0.4f), new(0.08f, 0.5f), new(0.03f, 0.62f)],
            Palette.Gold,
            10
        );
        // Reset because the rope and the life ring are drawn into the same mesh afterwards and
        // would glow too.
        mesh.Emission = 0;
        mesh.Tube([Vector3.Zero, new Vector3(0, -0.3f, 0)], _ => 0.025f, Palette.Rope, 4);
    }
}
