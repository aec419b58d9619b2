/*
 * Builds five camping props that stand on y 0, each in a method that works independently of the
 * others. Repeated parts come from loops that turn or shift one shape, and cloth is made of strips
 * with shared edges. Campfire is the one that changes emission and sway, and it sets both back to
 * 0, so other shapes can follow in the same mesh.
 */
namespace Driftrow.Content.Models.Props;

/// <summary>Camping props: campfire, bench, picnic table, tent and hammock.</summary>
public static class Camp
{
    public static void Campfire(MeshBuilder mesh)
    {
        // Nine stones at 40 degrees each close the full circle.
        for (var i = 0; i < 9; i++)
        {
            using (mesh.At(0, 0, 0, i * 40))
                mesh.Ball(new Vector3(0, 0.08f, 0.62f), new Vector3(0.2f, 0.15f, 0.17f), mesh.Vary(Palette.StoneLight, 0.08f), 1);
        }

        for (var i = 0; i < 4; i++)
        {
            // Each log leans from the ground at radius 0.5 to a height of 0.34 near the centre, so
            // the four meet above the fire.
            using (mesh.At(0, 0.06f, 0, (i * 90) + 20))
                mesh.Tube([new Vector3(0, 0, 0.5f), new Vector3(0, 0.34f, 0.02f)], _ => 0.075f, Palette.Bark.Shade(0.8f), 5);
        }

        // Stones and logs are already drawn, so just the flames glow and sway.
        mesh.Emission = 1;
        mesh.Sway = 0.05f;
        mesh.Lathe([new(0.26f, 0.14f), new(0.3f, 0.34f), new(0.13f, 0.62f), new(0, 0.95f)], Palette.Orange, 6);
        // At height 0.3 this flame has a radius of 0.31 and the orange one about 0.29, so yellow
        // breaks through near the base and stays inside further up.
        mesh.Lathe([new(0.15f, 0.2f), new(0.31f, 0.3f), new(0.09f, 0.5f), new(0, 0.66f)], Palette.Yellow, 5);
        mesh.Sway = 0;
        mesh.Emission = 0;
    }

    /// <summary>A log that serves as a bench.</summary>
    public static void Bench(MeshBuilder mesh)
    {
        // A frustum grows along y; the turn of -90 degrees lays it along x, from -0.7 to 0.7.
        using (mesh.At(new Vector3(-0.7f, 0.25f, 0), new Vector3(0, 0, -90)))
            mesh.Frustum(Vector3.Zero, bottomRadius: 0.25f, topRadius: 0.25f, height: 1.4f, Palette.Bark, sides: 8, Palette.CutWood);
        using (mesh.At(new Vector3(0.7f, 0.25f, 0), new Vector3(0, 0, 90)))
            mesh.Disc(Vector3.Zero, 0.2f, Palette.CutWood);
    }

    /// <summary>A table with a cloth, a basket and two benches.</summary>
    public static void Picnic(MeshBuilder mesh)
    {
        foreach (var x in new[] { -0.6f, 0.6f })
            mesh.Slab(new Vector3(x, 0, 0), new Vector3(0.16f, 0.62f, 0.7f), Palette.Beam, 0.03f);
        // Starts 0.02 below the top of the legs, so that they join without a gap.
        mesh.Slab(new Vector3(0, 0.6f, 0), new Vector3(1.8f, 0.1f, 1), Palette.Post, 0.03f);
        for (var i = 0; i < 6; i++)
        {
            for (var j = 0; j < 4; j++)
            {
                // Subtracting 2.5 and 1.5 centres the 6 by 4 tiles. They cover 1.32 by 1, the full
                // depth of the table, and leave 0.24 bare at each end.
                mesh.Slab(
                    new Vector3((i - 2.5f) * 0.22f, 0.7f, (j - 1.5f) * 0.25f),
                    new Vector3(0.22f, 0.02f, 0.25f),
                    (i + j) % 2 == 0 ? Palette.Coral : Palette.White,
                    0
                );
            }
        }

        foreach (var z in new[] { -0.85f, 0.85f })
        {
            mesh.Slab(new Vector3(0, 0.34f, z), new Vector3(1.7f, 0.09f, 0.34f), Palette.Post, 0.03f);
            foreach (var x in new[] { -0.6f, 0.6f })
                mesh.Slab(new Vector3(x, 0, z), new Vector3(0.12f, 0.34f, 0.2f), Palette.Beam, 0);
        }

        using (mesh.At(0.3f, 0.72f, 0.05f))
            mesh.Lathe([new(0.2f, 0), new(0.27f, 0.2f)], Color.Hex(0xC98F4F), 8);
        // The basket's rim is at 0.72 + 0.2 = 0.92, so fruit centred at 0.95 shows above it.
        for (var i = 0; i < 3; i++)
            mesh.Ball(new Vector3(0.2f + (i * 0.11f), 0.95f, 0.02f + (i % 2 * 0.1f)), 0.1f, i == 1 ? Palette.Yellow : Palette.Red, 1);
        using (mesh.At(-0.4f, 0.72f, 0))
            mesh.Lathe([new(0.09f, 0), new(0.11f, 0.2f)], Palette.Aqua, 7);
    }

    /// <summary>A ridge tent that opens towards -z.</summary>
    public static void Tent(MeshBuilder mesh, Color? color = null)
    {
        var cloth = color ?? Palette.Yellow;
        const int Stripes = 5;
        for (var i = 0; i < Stripes; i++)
        {
            // Divides z from -1 to 1: stripe 0 runs from -1 to -0.6, and each later one starts
            // where the last ended. An odd number of stripes gives both ends the tent's colour.
            var (near, far) = (-1 + (2f * i / Stripes), -1 + (2f * (i + 1) / Stripes));
            var tint = i % 2 == 0 ? cloth : Palette.Cream;
            mesh.Cloth(new(-1.05f, 0, near), new(-1.05f, 0, far), new(0, 1.5f, far), new(0, 1.5f, near), tint);
            mesh.Cloth(new(0, 1.5f, near), new(0, 1.5f, far), new(1.05f, 0, far), new(1.05f, 0, near), tint.Shade(0.93f));
        }

        // The fourth corner lies on the bottom edge, so this four-cornered cloth fills the
        // triangular back wall.
        mesh.Cloth(new(-1.05f, 0, 1), new(0, 1.5f, 1), new(1.05f, 0, 1), new(0, 0, 1), cloth.Shade(0.85f));
        mesh.Slab(new Vector3(0, 0, 0), new Vector3(1.7f, 0.04f, 1.8f), Palette.Purple.Shade(0.8f), 0);
        // The first and last corners are equal, which reduces the cloth to a triangle: a flap
        // drawn aside from the entrance.
        foreach (var side in new[] { -1, 1 })
            mesh.Cloth(new(0, 1.48f, -1), new(side * 1.05f, 0, -1), new(side * 0.55f, 0, -1.25f), new(0, 1.48f, -1), cloth.Shade(1.05f));
        mesh.Tube([new Vector3(0, 1.45f, -1.12f), new Vector3(0, 1.75f, -1.12f)], _ => 0.03f, Palette.Post, 4);
    }

    /// <summary>A hammock between two posts.</summary>
    public static void Hammock(MeshBuilder mesh)
    {
        const int Steps = 8;
        // Side runs from -1 to 1 across the cloth. At the middle step, its centre hangs at 1.15 -
        // 0.62 = 0.53, with the edges 0.14 higher and 0.46 out. At both ends the sag is 0, so the
        // edges come together in z.
        Vector3 PointAt(int step, float side)
        {
            var fraction = step / (float)Steps;
            // In floating point, sin(pi) is slightly negative, and its square root would be NaN.
            var sag = MathF.Max(0, MathF.Sin(MathF.PI * fraction));
            return new Vector3(
                -1.25f + (2.5f * fraction),
                1.15f - (0.62f * sag) + (MathF.Abs(side) * 0.14f),
                side * 0.46f * MathF.Sqrt(sag)
            );
        }

        foreach (var x in new[] { -1.4f, 1.4f })
            mesh.Frustum(
                new Vector3(x, 0, 0),
                bottomRadius: 0.12f,
                topRadius: 0.09f,
                height: 1.5f,
                Palette.Post,
                sides: 7,
                Palette.CutWood
            );
        // Ends at (1.25, 1.15) on either side, the points where the centre line of the cloth
        // begins and ends.
        foreach (var x in new[] { -1, 1 })
            mesh.Tube([new Vector3(x * 1.4f, 1.3f, 0), new Vector3(x * 1.25f, 1.15f, 0)], _ => 0.035f, Palette.Rope, 4);
        for (var i = 0; i < Steps; i++)
        {
            var tint = i % 2 == 0 ? Palette.Teal : Palette.Cream;
            // Two pieces per step meet at side 0, because the centre hangs lower than the edges
            // and one piece would lose that fold.
            mesh.Cloth(PointAt(i, -1), PointAt(i, 0), PointAt(i + 1, 0), PointAt(i + 1, -1), tint);
            mesh.Cloth(PointAt(i, 0), PointAt(i, 1), PointAt(i + 1, 1), PointAt(i + 1, 0), tint.Shade(0.95f));
        }

        // The cloth's centre is at about 0.73 here, so a pillow at 0.78 with a half height of 0.1
        // rests in it; a change to the sag has to move it too.
        mesh.Ball(new Vector3(-0.65f, 0.78f, 0), new Vector3(0.2f, 0.1f, 0.26f), Palette.Yellow, 1);
    }
}
