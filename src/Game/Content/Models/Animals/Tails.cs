/*
 * Makes tail shapes as Feature delegates, to be assigned to the Tail of an AnimalLook. Some take
 * their colours from the animal when they run, while others capture colours or sizes passed to the
 * method. Curved tails are tubes along a short list of points with a radius function of t, and the
 * rest are balls placed under temporary transforms that end with their using block. Negative Z is
 * backwards throughout.
 */
namespace Driftrow.Content.Models.Animals;

/// <summary>Tails, which start at the origin and reach backwards.</summary>
internal static class Tails
{
    /// <summary>
    /// Does nothing when called, so it can fill a slot without a null; the shark uses it for its
    /// feet.
    /// </summary>
    public static Feature None => (_, _) => { };

    public static Feature Puff => (mesh, animal) => mesh.Ball(new Vector3(0, 0, -0.05f), 0.15f, animal.Belly, 3);

    public static Feature Curly =>
        (mesh, animal) =>
        {
            var line = new Vector3[9];
            for (var i = 0; i < line.Length; i++)
            {
                // The angle is in radians. Nine points one radian apart cover 8 radians, about one
                // and a quarter turns, while Z moves back to -0.24.
                var (up, side) = MathF.SinCos(i * 1.0f);
                line[i] = new Vector3(side * 0.09f, up * 0.09f, -0.03f * i);
            }

            // The radius narrows from 0.04 at the root to 0.016 at the tip.
            mesh.Tube(line, t => 0.04f * (1 - (0.6f * t)), animal.Fur.Shade(0.93f), 5);
        };

    /// <summary>A thin tail with a tuft.</summary>
    public static Feature Tufted(Color tuft) =>
        (mesh, animal) =>
        {
            Vector3[] line = [Vector3.Zero, new(0, -0.02f, -0.16f), new(0, -0.18f, -0.26f)];
            mesh.Tube(line, _ => 0.035f, animal.Fur, 5);
            // Placed on the last point of the line, so the tuft follows if the curve is changed.
            mesh.Ball(line[^1], new Vector3(0.07f, 0.12f, 0.07f), tuft, 2);
        };

    /// <summary>A thick tail that narrows to its tip and lies on the ground.</summary>
    public static Feature Long(float length, float thickness) =>
        (mesh, animal) =>
        {
            // The first point lies forward of the origin, which buries the root in the body. Only
            // Z scales with length; the drop to -0.26 is the same for short and long tails.
            Vector3[] line =
            [
                new(0, 0.05f, 0.12f),
                new(0, -0.08f, -length * 0.35f),
                new(0.03f, -0.22f, -length * 0.7f),
                new(0.1f, -0.26f, -length),
            ];
            // Leaves a tenth of the thickness at the tip: 0.24 ends at 0.024.
            mesh.Tube(line, t => thickness * (1 - (0.9f * t)), animal.Fur, 7);
        };

    public static Feature Bushy(Color tip) =>
        (mesh, animal) =>
        {
            // A positive turn about X lifts the backward end, so the tail rises by 28 degrees.
            using (mesh.At(Vector3.Zero, new Vector3(28, 0, 0)))
            {
                mesh.Ball(new Vector3(0, 0.02f, -0.24f), new Vector3(0.15f, 0.15f, 0.32f), animal.Fur, 3);
                mesh.Ball(new Vector3(0, 0.03f, -0.48f), new Vector3(0.1f, 0.1f, 0.14f), tip, 2);
            }
        };

    /// <summary>The flat tail of a seal or manatee.</summary>
    public static Feature Fluke =>
        (mesh, animal) =>
        {
            mesh.Ball(new Vector3(0, -0.12f, -0.12f), new Vector3(0.2f, 0.13f, 0.3f), animal.Fur, 3);
            foreach (var side in Faces.Sides)
            {
                // The lobes' centres at z -0.4 lie within the base, which reaches -0.42, so the
                // pieces join. The mirrored yaw swings their rear ends outwards.
                using (mesh.At(new Vector3(side * 0.1f, -0.16f, -0.4f), new Vector3(0, side * -40, 0)))
                {
                    mesh.Ball(Vector3.Zero, new Vector3(0.11f, 0.05f, 0.22f), animal.Fur.Shade(0.92f), 2);
                }
            }
        };

    /// <summary>A short fan of feathers.</summary>
    public static Feature Feathers(Color first, Color second, float length = 0.34f, float raise = 35) =>
        (mesh, _) =>
        {
            for (var i = -2; i <= 2; i++)
            {
                using (mesh.At(Vector3.Zero, new Vector3(raise, i * 17, 0)))
                {
                    // The ball runs from 0.1 of the length in front of the origin to 1.1 behind
                    // it, so the roots overlap inside the body.
                    mesh.Ball(
                        new Vector3(0, 0, -length * 0.5f),
                        new Vector3(0.075f, 0.035f, length * 0.6f),
                        i % 2 == 0 ? first : second,
                        2
                    );
                }
            }
        };

    /// <summary>The high arching tail of a rooster.</summary>
    public static Feature Plumes(params Color[] colors) =>
        (mesh, _) =>
        {
            for (var i = 0; i < colors.Length; i++)
            {
                // Centres the plumes about zero: four colours give -0.18, -0.06, 0.06 and 0.18.
                // Dividing by 2f keeps the half step for even counts. With no colours the loop
                // draws nothing.
                var side = (i - ((colors.Length - 1) / 2f)) * 0.12f;
                Vector3[] line = [Vector3.Zero, new(side * 0.6f, 0.3f, -0.14f), new(side, 0.44f, -0.36f), new(side * 1.3f, 0.28f, -0.58f)];
                // Swells from about 0.05 to 0.105 and ends at 0.03. Capping the phase at 1 stops
                // the sine going negative near the tip, which would pinch the end.
                mesh.Tube(line, t => 0.03f + (0.075f * MathF.Sin(MathF.PI * MathF.Min(1, t + 0.08f))), colors[i], 5);
            }
        };

    /// <summary>A peacock's fan, with an eyespot on each feather.</summary>
    public static Feature PeacockFan(Color feather, Color ring, Color eye) =>
        (mesh, _) =>
        {
            for (var i = -4; i <= 4; i++)
            {
                // Feathers further from the middle sit slightly further back, so overlapping
                // neighbours do not share a plane. The fan spans 76 degrees to each side.
                using (mesh.At(new Vector3(0, 0, -0.04f - (0.01f * MathF.Abs(i))), new Vector3(-12, 0, -i * 19)))
                {
                    mesh.Ball(new Vector3(0, 0.62f, 0), new Vector3(0.15f, 0.64f, 0.03f), i % 2 == 0 ? feather : feather.Shade(1.12f), 3);
                    // Ring and eye are stepped forward to stay visible: the feather's front is at
                    // z 0.03, the ring's at 0.045 and the eye's at 0.06.
                    mesh.Ball(new Vector3(0, 1.0f, 0.02f), new Vector3(0.1f, 0.13f, 0.025f), ring, 2);
                    mesh.Ball(new Vector3(0, 0.99f, 0.035f), new Vector3(0.055f, 0.075f, 0.025f), eye, 2);
                }
            }
        };
}
