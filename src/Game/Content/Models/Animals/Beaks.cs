/*
 * Draws the beaks, the trunk and the jaws that a look can list among its HeadFeatures. A method
 * only returns a Feature that captures the colours and sizes; the drawing happens when AnimalParts
 * runs it for the head. The shapes start from a point on the front of the head's ellipsoid, with Z
 * pointing away from the face, so they fit heads of different sizes. The negative lift sinks the
 * root into the head and hides the seam.
 */
namespace Driftrow.Content.Models.Animals;

/// <summary>Beaks, trunks and long jaws.</summary>
internal static class Beaks
{
    /// <summary>A short cone.</summary>
    public static Feature Short(Color color, float size = 1) =>
        (mesh, animal) =>
        {
            using (animal.Head.AtSurface(mesh, yaw: 0, pitch: -6, lift: -0.04f))
            {
                mesh.Ball(new Vector3(0, 0.02f, 0.06f) * size, new Vector3(0.11f, 0.07f, 0.17f) * size, color, 3);
                // The lower half is smaller, set further back and darker, so that the beak reads
                // as two halves even from afar.
                mesh.Ball(new Vector3(0, -0.045f, 0.03f) * size, new Vector3(0.085f, 0.045f, 0.12f) * size, color.Shade(0.85f), 2);
            }
        };

    /// <summary>A strong beak whose tip bends down.</summary>
    public static Feature Hooked(Color color, Color tip, float size = 1) =>
        (mesh, animal) =>
        {
            using (animal.Head.AtSurface(mesh, yaw: 0, pitch: -4, lift: -0.08f))
            {
                Vector3[] root = [new Vector3(0, 0, 0) * size, new Vector3(0, 0.03f, 0.16f) * size, new Vector3(0, -0.01f, 0.27f) * size];
                // The hook starts at the last point of the root, and the radii meet there: 0.12 -
                // 0.035 = 0.085 against 0.086. Changing one without the other would leave a
                // visible step between the colours.
                Vector3[] hook = [root[2], new Vector3(0, -0.09f, 0.33f) * size, new Vector3(0, -0.19f, 0.31f) * size];
                mesh.Tube(root, t => (0.12f - (0.035f * t)) * size, color, 8);
                mesh.Tube(hook, t => 0.086f * (1 - t) * size, tip, 8);
            }
        };

    /// <summary>A long beak with a pouch below.</summary>
    public static Feature Pouch(Color color, Color pouch) =>
        (mesh, animal) =>
        {
            using (animal.Head.AtSurface(mesh, yaw: 0, pitch: -6, lift: -0.06f))
            using (mesh.At(Vector3.Zero, new Vector3(14, 0, 0)))
            {
                // The upper beak reaches to z = 0.36 + 0.46 = 0.82, so the red ball at 0.8 sits
                // right on its tip. The pouch hangs below and ends earlier, at 0.62.
                mesh.Ball(new Vector3(0, 0.03f, 0.36f), new Vector3(0.13f, 0.05f, 0.46f), color, 4);
                mesh.Ball(new Vector3(0, -0.09f, 0.28f), new Vector3(0.13f, 0.16f, 0.34f), pouch, 4);
                mesh.Ball(new Vector3(0, 0.0f, 0.8f), new Vector3(0.05f, 0.06f, 0.05f), Palette.Red, 1);
            }
        };

    /// <summary>The big curved beak of a hornbill, with a horn on top.</summary>
    public static Feature Casqued(Color beak, Color casque) =>
        (mesh, animal) =>
        {
            using (animal.Head.AtSurface(mesh, yaw: 0, pitch: -2, lift: -0.1f))
            {
                Vector3[] line = [Vector3.Zero, new(0, 0.02f, 0.25f), new(0, -0.06f, 0.5f), new(0, -0.24f, 0.7f)];
                // The square keeps the beak thick for longer than a straight taper: halfway along,
                // the radius is still 0.17 * 0.75 = 0.1275. It reaches 0 at the tip, which needs
                // no cap.
                mesh.Tube(line, t => 0.17f * (1 - (t * t)), beak, 8);
                Vector3[] horn = [new(0, 0.17f, -0.05f), new(0, 0.22f, 0.16f), new(0, 0.2f, 0.36f)];
                mesh.Tube(horn, t => 0.1f * (1 - (0.75f * t)), casque, 6);
                // The horn's radius ends at 0.1 * 0.25 = 0.025, so a ball of 0.028 rounds off the
                // open end.
                mesh.Ball(horn[2], 0.028f, casque, 1);
            }
        };

    /// <summary>The bent beak of a flamingo, dark at its tip.</summary>
    public static Feature Bent(Color color) =>
        (mesh, animal) =>
        {
            using (animal.Head.AtSurface(mesh, yaw: 0, pitch: -10, lift: -0.05f))
            {
                Vector3[] root = [Vector3.Zero, new(0, 0, 0.14f), new(0, -0.06f, 0.24f)];
                Vector3[] tip = [root[2], new(0, -0.17f, 0.29f), new(0, -0.27f, 0.25f)];
                mesh.Tube(root, t => 0.09f - (0.015f * t), color, 8);
                // Goes on from the end of the root, whose radius is 0.075 there, with a slightly
                // thicker 0.078 that covers the joint. The tip narrows to a tenth of that.
                mesh.Tube(tip, t => 0.078f * (1 - (0.9f * t)), Palette.Ink, 8);
            }
        };

    /// <summary>
    /// A tube in the colour of the fur that hangs down and curls forward at its end. Its radius
    /// halves from 0.15 to 0.075, and the ball of 0.076 in the skin colour closes it.
    /// </summary>
    public static Feature Trunk =>
        (mesh, animal) =>
        {
            using (animal.Head.AtSurface(mesh, yaw: 0, pitch: -12, lift: -0.06f))
            {
                Vector3[] line =
                [
                    new(0, 0.04f, 0),
                    new(0, 0, 0.2f),
                    new(0, -0.18f, 0.34f),
                    new(0, -0.4f, 0.36f),
                    new(0, -0.55f, 0.46f),
                    new(0, -0.52f, 0.6f),
                ];
                mesh.Tube(line, t => 0.15f - (0.075f * t), animal.Fur, 8);
                mesh.Ball(line[^1], 0.076f, animal.Skin, 2);
            }
        };

    /// <summary>The long jaws of a crocodile, with teeth along the sides.</summary>
    public static Feature Jaws(Color below) =>
        (mesh, animal) =>
        {
            using (animal.Head.AtSurface(mesh, yaw: 0, pitch: -12, lift: -0.1f))
            {
                mesh.Ball(new Vector3(0, 0.07f, 0.26f), new Vector3(0.25f, 0.105f, 0.44f), animal.Fur, 4);
                mesh.Ball(new Vector3(0, -0.05f, 0.23f), new Vector3(0.23f, 0.09f, 0.4f), below, 4);
                foreach (var side in Faces.Sides)
                {
                    mesh.Ball(new Vector3(side * 0.1f, 0.16f, 0.55f), new Vector3(0.055f, 0.04f, 0.055f), animal.Fur.Shade(0.9f), 2);
                    for (var tooth = 0; tooth < 4; tooth++)
                    {
                        // The teeth follow the narrowing jaw: for tooth 0 to 3 the distance from
                        // the middle is 0.245, 0.233, 0.197 and 0.137, while z grows in steps of
                        // 0.13 from 0.14 to 0.53. The half turn around X makes the cones point
                        // down.
                        using (
                            mesh.At(
                                new Vector3(side * (0.245f - (tooth * tooth * 0.012f)), 0.03f, 0.14f + (tooth * 0.13f)),
                                new Vector3(180, 0, 0)
                            )
                        )
                        {
                            mesh.Frustum(Vector3.Zero, bottomRadius: 0.032f, topRadius: 0, height: 0.08f, Palette.White, sides: 4);
                        }
                    }
                }
            }
        };
}
