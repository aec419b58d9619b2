/*
 * Models sea creatures and a pearl from a few stretched balls, tubes and cones, written into the
 * caller's MeshBuilder. Paired parts are drawn once and mirrored by looping over a shared array of
 * signs. Both fish go through one private method that takes the colours and the size, and the
 * larger one then gets an extra fin. The crab, lobster and octopus look towards -z, while the fish
 * lie along x with the head towards -x.
 */
namespace Driftrow.Content.Models.Items;

/// <summary>Item meshes of fish and other seafood, about half a unit in size, with their base at the origin.</summary>
public static class Catches
{
    /// <summary>
    /// Factors that mirror a part to both sides. They multiply x, except in Fish, where they
    /// multiply z.
    /// </summary>
    private static readonly float[] sides = [-1, 1];

    public static void Fish(MeshBuilder mesh) => Fish(mesh, Color.Hex(0x4FB3F0), Color.Hex(0x2F86D6), 1);

    public static void BigFish(MeshBuilder mesh)
    {
        Fish(mesh, Color.Hex(0x6A74DC), Palette.Gold, 1.4f);
        // Drawn outside the scaled scope of Fish, so these are final sizes. The body's top is at
        // 1.4 * 0.32 = 0.45, and a fin that starts at 0.4 is rooted in it. The z scale of 0.25
        // flattens the cone into a blade.
        using (mesh.At(new Vector3(0.05f, 0.4f, 0), new Vector3(0, 0, -30), new Vector3(1, 1, 0.25f)))
            mesh.Frustum(Vector3.Zero, bottomRadius: 0.14f, topRadius: 0, height: 0.22f, Palette.Gold, sides: 4);
    }

    public static void Crab(MeshBuilder mesh)
    {
        var red = Color.Hex(0xF5476A);
        mesh.Ball(new Vector3(0, 0.17f, 0), new Vector3(0.24f, 0.13f, 0.18f), red, 2);
        foreach (var side in sides)
        {
            mesh.Tube([new Vector3(side * 0.18f, 0.17f, -0.08f), new Vector3(side * 0.33f, 0.22f, -0.18f)], _ => 0.035f, red, 4);
            mesh.Ball(new Vector3(side * 0.33f, 0.25f, -0.24f), new Vector3(0.09f, 0.07f, 0.12f), red.Shade(1.1f), 1);
            mesh.Ball(new Vector3(side * 0.08f, 0.33f, -0.12f), 0.05f, Palette.Ink, 1);
            for (var leg = 0; leg < 2; leg++)
            {
                // The second leg starts 0.11 further back and its foot lands 0.14 further back, so
                // the legs spread towards the rear.
                mesh.Tube(
                    [new Vector3(side * 0.18f, 0.15f, leg * 0.11f), new Vector3(side * 0.34f, 0.01f, 0.03f + (leg * 0.14f))],
                    _ => 0.025f,
                    red.Shade(0.9f),
                    3
                );
            }
        }
    }

    public static void Lobster(MeshBuilder mesh)
    {
        var shell = Color.Hex(0xE2604E);
        // The segments shrink towards the tail, from a half-width of 0.13 to 0.085. They are 0.13
        // apart but 0.2 long, so they overlap into one body.
        for (var ring = 0; ring < 4; ring++)
            mesh.Ball(
                new Vector3(0, 0.13f, -0.1f + (ring * 0.13f)),
                new Vector3(0.13f - (ring * 0.015f), 0.11f - (ring * 0.01f), 0.1f),
                shell.Shade(ring % 2 == 0 ? 1 : 1.15f),
                1
            );
        mesh.Ball(new Vector3(0, 0.09f, 0.42f), new Vector3(0.16f, 0.03f, 0.08f), shell.Shade(0.85f), 1);
        foreach (var side in sides)
        {
            mesh.Tube([new Vector3(side * 0.1f, 0.13f, -0.12f), new Vector3(side * 0.26f, 0.15f, -0.24f)], _ => 0.035f, shell, 4);
            mesh.Ball(new Vector3(side * 0.25f, 0.16f, -0.36f), new Vector3(0.08f, 0.06f, 0.14f), shell.Shade(1.12f), 1);
            mesh.Ball(new Vector3(side * 0.06f, 0.23f, -0.17f), 0.035f, Palette.Ink, 1);
        }
    }

    public static void Octopus(MeshBuilder mesh)
    {
        var skin = Color.Hex(0xFFA468);
        mesh.Ball(new Vector3(0, 0.3f, 0), new Vector3(0.19f, 0.21f, 0.19f), skin, 2);
        for (var arm = 0; arm < 6; arm++)
        {
            using (mesh.At(0, 0, 0, arm * 60))
            {
                // The arm dips to the ground and curls up again at its end, while its radius
                // tapers from 0.06 at t = 0 to 0.018 at t = 1.
                mesh.Tube(
                    [new Vector3(0, 0.16f, 0.08f), new Vector3(0, 0.05f, 0.22f), new Vector3(0, 0.11f, 0.33f)],
                    t => 0.06f * (1 - (0.7f * t)),
                    Palette.Pink,
                    4
                );
            }
        }

        foreach (var side in sides)
            mesh.Ball(new Vector3(side * 0.08f, 0.31f, -0.17f), new Vector3(0.035f, 0.05f, 0.03f), Palette.Ink, 1);
    }

    public static void Starfish(MeshBuilder mesh)
    {
        const int Arms = 5;

        // The point at a distance from the middle, in the direction of an arm. Half an arm further lies the notch between two arms.
        static Vector3 At(float arm, float distance, float height) =>
            new(MathF.Sin(arm * MathF.Tau / Arms) * distance, height, MathF.Cos(arm * MathF.Tau / Arms) * distance);

        var top = new Vector3(0, 0.13f, 0);
        for (var arm = 0; arm < Arms; arm++)
        {
            // Neighbouring arms share a notch: the right one of arm 0 and the left one of arm 1
            // both lie at 0.5, or 36 degrees. The star therefore closes without gaps.
            Vector3 tip = At(arm, 0.36f, 0.02f),
                left = At(arm - 0.5f, 0.15f, 0.02f),
                right = At(arm + 0.5f, 0.15f, 0.02f);
            // The two halves of an arm differ in shade, which makes the ridge from the middle to
            // the tip stand out.
            mesh.Triangle(top, left, tip, Color.Hex(0xFF8438));
            mesh.Triangle(top, tip, right, Color.Hex(0xE8722E));
            mesh.Ball(At(arm, 0.17f, 0.09f), 0.025f, Palette.Cream, 1);
        }
    }

    public static void Pearl(MeshBuilder mesh)
    {
        // Smooth and Emission stay set on the builder until changed, so both are put back before
        // returning, or later parts would inherit them.
        mesh.Smooth = true;
        mesh.Emission = 0.12f;
        mesh.Ball(new Vector3(0, 0.2f, 0), 0.2f, Color.Hex(0xF6ECF6), 3);
        mesh.Emission = 0;
        mesh.Smooth = false;
    }

    private static void Fish(MeshBuilder mesh, Color skin, Color fins, float size)
    {
        // Scaling about the origin keeps the belly on the ground, because the body's lowest point
        // is at 0.16 - 0.16 = 0.
        using (mesh.At(Vector3.Zero, scale: new Vector3(size)))
        {
            mesh.Ball(
                new Vector3(-0.04f, 0.16f, 0),
                new Vector3(0.26f, 0.16f, 0.11f),
                skin,
                3,
                paint: direction => direction.Y < -0.35f ? Palette.Cream : skin
            );
            // After the quarter turn the cone's wide end points backwards: it lies at x = 0.17 +
            // 0.22 = 0.39 and the narrow end at 0.19. The body ends at 0.22, so the tail is rooted
            // in it.
            using (mesh.At(new Vector3(0.17f, 0.16f, 0), new Vector3(0, 0, 90), new Vector3(1, 1, 0.25f)))
                mesh.Frustum(new Vector3(0, -0.22f, 0), bottomRadius: 0.17f, topRadius: 0.03f, height: 0.2f, fins, sides: 4);
            foreach (var side in sides)
                mesh.Ball(new Vector3(-0.18f, 0.2f, side * 0.08f), 0.035f, Palette.Ink, 1);
        }
    }
}
