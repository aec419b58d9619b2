/*
 * Shapes fruit and vegetables mainly by turning a profile around the y axis or stretching a ball,
 * then adds leaves, seeds or stalks in a loop of evenly spaced turns. Long crops are modelled
 * upright and laid along x by an enclosing placement, so their inner coordinates still count
 * height along the crop. Surface patterns come from small functions that choose a colour by ring
 * and side, or by direction.
 */
namespace Driftrow.Content.Models.Items;

/// <summary>Item meshes of fruit and vegetables, about half a unit in size, with their base at the origin.</summary>
public static class Crops
{
    public static void Watermelon(MeshBuilder mesh)
    {
        // Takes the angle around the x axis, so the bands run along the fruit. Multiplying by 5
        // gives five light and five dark bands of 36 degrees: at 18 degrees the sine is 1 and
        // light, at 54 it is -1 and dark.
        static Color Rind(Vector3 direction) =>
            MathF.Sin(MathF.Atan2(direction.Y, direction.Z) * 5) > 0 ? Color.Hex(0x4FAE4A) : Color.Hex(0x2F7F3E);
        mesh.Ball(new Vector3(0, 0.25f, 0), new Vector3(0.34f, 0.25f, 0.25f), Palette.Leaf, 3, paint: Rind);
        mesh.Tube([new Vector3(0.32f, 0.27f, 0), new Vector3(0.4f, 0.36f, 0.04f)], _ => 0.02f, Palette.LeafLight, 4);
    }

    public static void Carrot(MeshBuilder mesh)
    {
        // Lays the profile's y axis along +x, with the tip at x = -0.28. The lift of 0.13 equals
        // the largest radius, so the carrot rests on the ground.
        using (mesh.At(new Vector3(-0.28f, 0.13f, 0), new Vector3(0, 0, -90)))
        {
            mesh.Lathe([new(0, 0), new(0.07f, 0.14f), new(0.13f, 0.46f), new(0.08f, 0.54f), new(0, 0.55f)], Palette.Orange, 7);
            for (var leaf = 0; leaf < 3; leaf++)
            {
                // The leaves start at 0.52, inside the crown that ends at 0.55, and lean out in
                // three directions.
                using (mesh.At(new Vector3(0, 0.52f, 0), new Vector3(25, leaf * 120, 0)))
                    mesh.Frustum(Vector3.Zero, bottomRadius: 0.04f, topRadius: 0, height: 0.24f, Palette.Leaf, sides: 4);
            }
        }
    }

    public static void Eggplant(MeshBuilder mesh)
    {
        var purple = Color.Hex(0x7A4BB0);
        using (mesh.At(new Vector3(-0.3f, 0.17f, 0), new Vector3(0, 0, -90)))
        {
            mesh.Lathe([new(0, 0), new(0.14f, 0.06f), new(0.18f, 0.2f), new(0.12f, 0.44f), new(0.07f, 0.54f)], purple, 8);
            // The cap begins with a radius of 0.13 where the fruit has about 0.12, so it encloses
            // the fruit's end.
            mesh.Lathe([new(0.13f, 0.43f), new(0.05f, 0.6f), new(0, 0.7f)], Palette.LeafDark, 6);
        }
    }

    public static void Pineapple(MeshBuilder mesh)
    {
        // Adding ring and side gives a checkerboard, because a step in either direction changes
        // the parity.
        static Color Scale(int ring, int side) => (ring + side) % 2 == 0 ? Color.Hex(0xFFB33C) : Color.Hex(0xE8902C);
        mesh.Lathe([new(0.12f, 0), new(0.19f, 0.1f), new(0.2f, 0.24f), new(0.15f, 0.38f), new(0.06f, 0.44f)], Scale, 8);
        for (var leaf = 0; leaf < 6; leaf++)
        {
            // Even leaves splay out by 30 degrees and odd ones stand steeper at 12, which fills
            // the middle of the crown.
            using (mesh.At(new Vector3(0, 0.4f, 0), new Vector3(leaf % 2 == 0 ? 30 : 12, leaf * 60, 0)))
                mesh.Frustum(Vector3.Zero, bottomRadius: 0.06f, topRadius: 0, height: 0.26f, Palette.Leaf, sides: 3);
        }
    }

    public static void Coconut(MeshBuilder mesh)
    {
        mesh.Ball(new Vector3(0, 0.22f, 0), radius: 0.22f, Color.Hex(0x8A5A38), detail: 2, roughness: 0.04f);
        foreach (var x in new[] { -0.05f, 0.05f })
            mesh.Ball(new Vector3(x, 0.3f, -0.19f), 0.03f, Palette.Ink, 1);
    }

    public static void Strawberry(MeshBuilder mesh)
    {
        mesh.Lathe([new(0, 0), new(0.12f, 0.08f), new(0.2f, 0.26f), new(0.15f, 0.36f), new(0, 0.38f)], Color.Hex(0xF04A55), 8);
        for (var seed = 0; seed < 6; seed++)
        {
            // The seeds alternate between two rows. The fruit is wider at the upper one.
            var row = seed % 2;
            using (mesh.At(0, 0, 0, seed * 60))
                mesh.Dot(new Vector3(0, 0.15f + (row * 0.1f), 0.165f + (row * 0.035f)), 0.022f, Palette.Yellow);
        }

        for (var leaf = 0; leaf < 5; leaf++)
        {
            // A tilt of 82 degrees lays the leaves almost flat over the top.
            using (mesh.At(new Vector3(0, 0.38f, 0), new Vector3(82, leaf * 72, 0)))
                mesh.Frustum(Vector3.Zero, bottomRadius: 0.06f, topRadius: 0, height: 0.2f, Palette.Leaf, sides: 3);
        }
    }

    /// <summary>Three bananas that fan out from one stalk.</summary>
    public static void Banana(MeshBuilder mesh)
    {
        for (var banana = -1; banana <= 1; banana++)
        {
            // The first point is the same for the three bananas, and the sideways offset grows
            // from there, so they fan out. The middle one has an offset of 0 and stays straight.
            Vector3[] line =
            [
                new(-0.28f, 0.26f, 0),
                new(-0.14f, 0.09f, banana * 0.09f),
                new(0.08f, 0.07f, banana * 0.13f),
                new(0.27f, 0.2f, banana * 0.15f),
            ];
            // The sine makes the radius 0.025 at both ends and 0.085 halfway.
            mesh.Tube(line, t => 0.025f + (0.06f * MathF.Sin(MathF.PI * t)), mesh.Vary(Palette.Yellow), 5);
        }

        mesh.Ball(new Vector3(-0.3f, 0.29f, 0), 0.05f, Palette.Beam, 1);
    }

    public static void Mango(MeshBuilder mesh)
    {
        // Blends towards red at the top and the +x end. Straight up gives (0 + 1 + 0.6) / 1.8 =
        // 0.89, while a direction along z gives 0.33 and stays mostly yellow.
        static Color Skin(Vector3 direction) =>
            Color.Lerp(Color.Hex(0xFFC23C), Color.Hex(0xF2694F), (direction.X + direction.Y + 0.6f) / 1.8f);
        mesh.Ball(new Vector3(0, 0.2f, 0), new Vector3(0.28f, 0.2f, 0.2f), Palette.Orange, 3, paint: Skin);
        using (mesh.At(new Vector3(0.2f, 0.36f, 0), new Vector3(0, 0, -50)))
            mesh.Ball(new Vector3(0, 0.08f, 0), new Vector3(0.06f, 0.12f, 0.02f), Palette.Leaf, 1);
    }

    public static void Grape(MeshBuilder mesh)
    {
        // Tips the hanging bunch over by 80 degrees, so that it lies with its stalk towards the
        // front.
        using (mesh.At(new Vector3(0, 0.14f, 0.22f), new Vector3(-80, 0, 0)))
            GrapeBunch(mesh);
    }

    /// <summary>A hanging bunch of grapes, with its lowest point at the origin.</summary>
    public static void GrapeBunch(MeshBuilder mesh)
    {
        var purple = Color.Hex(0x8A56C8);
        foreach (var (radius, count, height) in new[] { (0f, 1, 0.08f), (0.1f, 3, 0.19f), (0.15f, 5, 0.32f) })
        {
            // Each ring of grapes is turned a little, so that they do not line up.
            var turn = height * 100;
            for (var grape = 0; grape < count; grape++)
            {
                // The ring of three is turned by 0.19 * 100 = 19 degrees, so its grapes stand at
                // 19, 139 and 259. The ring of five starts at 32 and steps by 72.
                using (mesh.At(0, height, 0, (grape * 360f / count) + turn))
                    mesh.Ball(new Vector3(0, 0, radius), 0.095f, mesh.Vary(purple, 0.08f), 1);
            }
        }

        // The stalk starts at 0.34, among the grapes of the top ring, so its lower end is hidden.
        mesh.Tube([new Vector3(0, 0.34f, 0), new Vector3(0.04f, 0.52f, 0)], _ => 0.025f, Palette.Beam, 4);
    }
}
