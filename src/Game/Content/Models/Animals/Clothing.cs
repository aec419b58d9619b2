/*
 * Builds wearable pieces as Feature closures: colours and sizes are captured when a member is
 * called, and nothing is drawn until the closure runs with a mesh and an animal. Most hats open a
 * placement near the top of the head, so their local origin is the hat's base and their parts
 * stack up along Y. The scarf and jacket measure from the shoulders and body, so they belong in a
 * body feature list. Placements are held in using blocks, so one piece's origin and tilt don't
 * carry over to the next.
 */
namespace Driftrow.Content.Models.Animals;

/// <summary>Hats and scarves.</summary>
internal static class Clothing
{
    /// <summary>A neck scarf with one end hanging down. Add it to the body, not the head.</summary>
    /// <param name="size">The scarf's radius as a fraction of the body's.</param>
    public static Feature Scarf(Color color, float size = 0.8f) =>
        (mesh, animal) =>
        {
            var width = animal.BodySize.X * size;
            var neck = animal.Shoulders + new Vector3(0, 0.03f, 0);
            mesh.Ring(neck, width, 0.105f, _ => color, animal.Detail * 4, 6);
            // The knot sits about 33 degrees to the right of the front. Since √(0.6² + 0.92²) ≈
            // 1.1, it stays at 1.1 times the ring's radius for every body width.
            using (mesh.At(neck + new Vector3(width * 0.6f, -0.06f, width * 0.92f), new Vector3(-8, 26, 10)))
            {
                mesh.Ball(Vector3.Zero, new Vector3(0.11f, 0.09f, 0.08f), color.Shade(1.05f), 2);
                mesh.Box(new Vector3(0.03f, -0.36f, 0), new Vector3(0.19f, 0.34f, 0.07f), color.Shade(1.08f), 0.025f);
            }
        };

    public static Feature StrawHat(Color band) =>
        (mesh, animal) =>
        {
            // At pitch 90 the cosine is almost zero, so the point is straight above the head's
            // centre whatever the yaw. The negative lift sinks the brim: a head radius of 0.42
            // puts it at 0.34. The negative X angle raises the front edge.
            using (mesh.At(animal.Head.PointAt(yaw: 0, pitch: 90, lift: -0.08f), new Vector3(-8, 0, 0)))
            {
                mesh.Frustum(Vector3.Zero, bottomRadius: 0.46f, topRadius: 0.43f, height: 0.05f, Color.Hex(0xFFE08A), sides: 14);
                // Each part starts where the one below ends, at 0.05 and then 0.13, so a changed
                // height must be carried into the parts above.
                mesh.Frustum(new Vector3(0, 0.05f, 0), bottomRadius: 0.28f, topRadius: 0.28f, height: 0.08f, band, sides: 12);
                mesh.Frustum(
                    new Vector3(0, 0.13f, 0),
                    bottomRadius: 0.275f,
                    topRadius: 0.2f,
                    height: 0.14f,
                    Color.Hex(0xFFE79C),
                    sides: 12
                );
            }
        };

    public static Feature SailorCap(Color ribbon) =>
        (mesh, animal) =>
        {
            using (mesh.At(animal.Head.PointAt(yaw: 180, pitch: 82, lift: -0.06f), new Vector3(-10, 0, 0)))
            {
                mesh.Frustum(Vector3.Zero, bottomRadius: 0.25f, topRadius: 0.25f, height: 0.08f, ribbon, sides: 12);
                mesh.Frustum(new Vector3(0, 0.08f, 0), bottomRadius: 0.26f, topRadius: 0.33f, height: 0.09f, Palette.White, sides: 12);
                mesh.Frustum(new Vector3(0, 0.17f, 0), bottomRadius: 0.33f, topRadius: 0.2f, height: 0.05f, Palette.White, sides: 12);
                // The part below ends at 0.17 + 0.05 = 0.22, so this ball, centred at 0.23,
                // overlaps it.
                mesh.Ball(new Vector3(0, 0.23f, 0), 0.05f, Palette.Red, 1);
            }
        };

    public static Feature Bandana(Color color) =>
        (mesh, animal) =>
        {
            var head = animal.Head;
            // Scaling by the head's radii makes the profile below a set of fractions of the head.
            // A profile point closer to the origin than 1 / 1.06 ≈ 0.94 would sink into the head;
            // the lowest, (0.93, 0.3), is at 0.98.
            using (mesh.At(head.Center, new Vector3(-8, 0, 0), head.Radii * 1.06f))
            {
                mesh.Lathe([new(0.93f, 0.3f), new(0.8f, 0.6f), new(0.5f, 0.87f), new(0, 1)], color, 14);
            }

            using (mesh.At(head.PointAt(yaw: 165, pitch: 18, lift: 0.04f)))
                mesh.Ball(Vector3.Zero, 0.09f, color.Shade(0.92f), 2);
        };

    public static Feature Cap(Color color, Color peak) =>
        (mesh, animal) =>
        {
            using (mesh.At(animal.Head.PointAt(yaw: 0, pitch: 90, lift: -0.13f), new Vector3(6, 0, 0)))
            {
                mesh.Lathe([new(0.36f, 0), new(0.33f, 0.12f), new(0.2f, 0.22f), new(0, 0.25f)], color, 12);
                // The peak runs from 0.34 - 0.2 = 0.14 to 0.54 forward, so its back edge is hidden
                // inside the crown of radius 0.36.
                mesh.Ball(new Vector3(0, 0.02f, 0.34f), new Vector3(0.25f, 0.035f, 0.2f), peak, 3);
                mesh.Ball(new Vector3(0, 0.25f, 0), 0.04f, peak, 1);
            }
        };

    /// <summary>A captain's hat with a golden badge.</summary>
    public static Feature CaptainHat =>
        (mesh, animal) =>
        {
            using (mesh.At(animal.Head.PointAt(yaw: 0, pitch: 90, lift: -0.1f), new Vector3(-6, 0, 0)))
            {
                mesh.Frustum(Vector3.Zero, bottomRadius: 0.33f, topRadius: 0.34f, height: 0.12f, Color.Hex(0x2C4A7C), sides: 12);
                mesh.Ball(new Vector3(0, 0.02f, 0.3f), new Vector3(0.25f, 0.035f, 0.18f), Palette.Ink, 3);
                // The first profile point repeats the band's top radius and height, 0.34 and 0.12,
                // so no gap opens between them.
                mesh.Lathe([new(0.34f, 0.12f), new(0.43f, 0.24f), new(0.36f, 0.32f), new(0, 0.34f)], Palette.White, 12);
                mesh.Ball(new Vector3(0, 0.12f, 0.35f), new Vector3(0.07f, 0.07f, 0.03f), Palette.Gold, 2);
            }
        };

    public static Feature CookHat =>
        (mesh, animal) =>
        {
            using (mesh.At(animal.Head.PointAt(yaw: 0, pitch: 90, lift: -0.08f), new Vector3(-8, 0, 0)))
            {
                mesh.Frustum(Vector3.Zero, bottomRadius: 0.27f, topRadius: 0.27f, height: 0.22f, Palette.White, sides: 12);
                // Each puff has radius 0.2 but sits 0.17 from the axis, so the five overlap in the
                // middle and leave no hole.
                for (var i = 0; i < 5; i++)
                {
                    using (mesh.At(0, 0.32f, 0, i * 72))
                        mesh.Ball(new Vector3(0, 0, 0.17f), 0.2f, Palette.White, 2);
                }
            }
        };

    public static Feature Crown =>
        (mesh, animal) =>
        {
            using (mesh.At(animal.Head.PointAt(yaw: 0, pitch: 90, lift: -0.06f), new Vector3(-8, 0, 0)))
            {
                mesh.Frustum(Vector3.Zero, bottomRadius: 0.27f, topRadius: 0.29f, height: 0.14f, Palette.Gold, sides: 10, Palette.Red);
                for (var i = 0; i < 5; i++)
                {
                    using (mesh.At(0, 0.12f, 0, i * 72))
                    {
                        mesh.Frustum(new Vector3(0, 0, 0.26f), bottomRadius: 0.08f, topRadius: 0, height: 0.2f, Palette.Gold, sides: 4);
                        // The ball's lower edge, 0.22 - 0.04 = 0.18, is below the spike's tip at
                        // 0.2, so the two join.
                        mesh.Ball(new Vector3(0, 0.22f, 0.26f), 0.04f, i % 2 == 0 ? Palette.Red : Palette.Aqua, 1);
                    }
                }
            }
        };

    /// <summary>An eye patch whose strap ends under a <see cref="Bandana"/>.</summary>
    public static Feature EyePatch =>
        (mesh, animal) =>
        {
            using (animal.Head.AtSurface(mesh, yaw: 24, pitch: 9, lift: 0.02f))
                mesh.Ball(Vector3.Zero, new Vector3(0.12f, 0.12f, 0.05f), Palette.Ink, 2);
            // The strap starts at the patch's own point, so both must move together. The last lift
            // is negative, which takes the strap's end below the head's surface.
            mesh.Tube(
                [
                    animal.Head.PointAt(yaw: 24, pitch: 9, lift: 0.02f),
                    animal.Head.PointAt(yaw: 13, pitch: 20, lift: 0.02f),
                    animal.Head.PointAt(yaw: 3, pitch: 30, lift: -0.03f),
                ],
                _ => 0.018f,
                Palette.Ink,
                4
            );
        };

    public static Feature Goggles(Color frame) =>
        (mesh, animal) =>
        {
            foreach (var side in Faces.Sides)
            {
                // AtSurface points local Z outwards. The extra 90 degree turn points local Y
                // outwards instead, so the ring, which circles Y, lies flat against the head.
                using (animal.Head.AtSurface(mesh, side * 21, 34, 0.03f))
                using (mesh.At(Vector3.Zero, new Vector3(90, 0, 0)))
                {
                    mesh.Ring(Vector3.Zero, radius: 0.13f, thickness: 0.035f, _ => frame, parts: 12, sides: 5);
                    mesh.Disc(new Vector3(0, 0.02f, 0), 0.12f, Color.Hex(0xBFF2F8), 10);
                }
            }
        };

    /// <summary>A jacket over the shoulders, open in front.</summary>
    public static Feature Jacket(Color cloth, Color buttons) =>
        (mesh, animal) =>
        {
            var body = animal.Body;
            // The patch is centred on the back and reaches 138 degrees each way, to yaw 42 on both
            // sides, which leaves 84 degrees open in front. The 3.5% larger radii keep the cloth
            // outside the body.
            mesh.BallPatch(body.Center, body.Radii * 1.035f, cloth, new Vector2(180, 8), new Vector2(138, 52), 7, 20);
            foreach (var side in Faces.Sides)
            {
                // Two buttons per side, at pitch 12 and -10. Yaw 47 is just inside the cloth's
                // edge at 42.
                for (var i = 0; i < 2; i++)
                    mesh.Ball(body.PointAt(side * 47, 12 - (i * 22), 0.025f), 0.04f, buttons, 1);
            }
        };
}
