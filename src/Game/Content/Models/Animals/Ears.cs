/*
 * Builds ears, horns, tusks and crests as Feature closures that read the head's ellipsoid when
 * they run, so they belong in a head feature list. Paired parts loop over Faces.Sides and multiply
 * yaw, X offsets and sideways angles by -1 or 1, which mirrors one description onto both sides.
 * Roots follow the head's size, but the parts' own sizes are fixed numbers or parameters and don't
 * grow with it.
 */
namespace Driftrow.Content.Models.Animals;

/// <summary>Ears, horns, tusks, combs and crests.</summary>
internal static class Ears
{
    public static Feature Round(float size = 1, float apart = 42, float pitch = 48) =>
        (mesh, animal) =>
        {
            foreach (var side in Faces.Sides)
            {
                // The yaw is 90 less half of apart, so a larger value moves the ears forward and
                // closer together: 42 gives 69, and 0 gives 90, straight out to the side. The
                // placement has no rotation, so the ears face forward.
                using (mesh.At(animal.Head.PointAt(side * (90 - (apart * 0.5f)), pitch, 0.03f * size)))
                {
                    mesh.Ball(Vector3.Zero, new Vector3(0.15f, 0.16f, 0.09f) * size, animal.Fur, 3);
                    mesh.Ball(new Vector3(0, 0, 0.05f) * size, new Vector3(0.09f, 0.1f, 0.06f) * size, animal.Skin, 2);
                }
            }
        };

    public static Feature Pointed(float length = 0.34f, float lean = 18) =>
        (mesh, animal) =>
        {
            foreach (var side in Faces.Sides)
            {
                // The sign on the Z angle makes each ear lean outwards. The scale of 0.55 flattens
                // it from front to back.
                using (mesh.At(animal.Head.PointAt(side * 75, 52, -0.06f), new Vector3(0, 0, -side * lean), new Vector3(1, 1, 0.55f)))
                {
                    mesh.Frustum(Vector3.Zero, bottomRadius: 0.17f, topRadius: 0.02f, length, animal.Fur, sides: 6);
                    // The inner ear's front edge starts level with the outer one, 0.07 + 0.1 =
                    // 0.17, but narrows more slowly, so it shows through the front.
                    mesh.Frustum(new Vector3(0, 0.02f, 0.07f), bottomRadius: 0.1f, topRadius: 0.01f, length * 0.72f, animal.Skin, sides: 5);
                }
            }
        };

    /// <summary>Ears that hang down or stand out sideways like leaves.</summary>
    /// <param name="droop">Degrees below the horizontal.</param>
    public static Feature Leaf(float length = 0.3f, float droop = 25, float width = 0.12f) =>
        (mesh, animal) =>
        {
            foreach (var side in Faces.Sides)
            {
                using (mesh.At(animal.Head.PointAt(side * 90, 34, -0.02f), new Vector3(0, 0, -side * droop)))
                {
                    // The ball spans from -0.1 to 1.1 times the length, so its inner end overlaps
                    // the head. A negative droop raises the ear above the horizontal.
                    mesh.Ball(new Vector3(side * length * 0.5f, 0, 0), new Vector3(length * 0.6f, width, 0.07f), animal.Fur, 3);
                    mesh.Ball(
                        new Vector3(side * length * 0.52f, -0.01f, 0.035f),
                        new Vector3(length * 0.42f, width * 0.65f, 0.05f),
                        animal.Skin,
                        2
                    );
                }
            }
        };

    public static Feature Elephant =>
        (mesh, animal) =>
        {
            foreach (var side in Faces.Sides)
            {
                // The Y angle swings the outer edge of each ear backwards and the Z angle lifts it
                // slightly.
                using (mesh.At(animal.Head.PointAt(side * 95, 8, -0.05f), new Vector3(0, side * 25, side * 8)))
                {
                    mesh.Ball(new Vector3(side * 0.28f, 0, 0), new Vector3(0.36f, 0.42f, 0.07f), animal.Fur, 4);
                    mesh.Ball(new Vector3(side * 0.29f, -0.02f, 0.04f), new Vector3(0.26f, 0.31f, 0.05f), animal.Skin, 3);
                }
            }
        };

    /// <summary>Wide horns that bend up at their ends.</summary>
    public static Feature Horns(Color color) =>
        (mesh, animal) =>
        {
            foreach (var side in Faces.Sides)
            {
                var root = animal.Head.PointAt(side * 80, 46, -0.08f);
                Vector3[] line =
                [
                    root,
                    root + new Vector3(side * 0.22f, -0.02f, 0),
                    root + new Vector3(side * 0.4f, 0.08f, 0.02f),
                    root + new Vector3(side * 0.42f, 0.3f, 0.05f),
                ];
                // The radius tapers to 8% of its start, 0.105 to about 0.008, so the tip is thin
                // but never zero.
                mesh.Tube(line, t => 0.105f * (1 - (0.92f * t)), color, 7);
            }
        };

    /// <summary>Two tusks beside the mouth.</summary>
    /// <param name="length">Negative for tusks that point up.</param>
    public static Feature Tusks(float length, float apart = 0.1f, float thickness = 0.045f, float lift = 0.06f) =>
        (mesh, animal) =>
        {
            foreach (var side in Faces.Sides)
            {
                // Both roots start from the middle of the face and shift straight sideways, not
                // around the head. As the head curves away, a larger apart leaves the roots
                // further in front of its surface.
                var root = animal.Head.PointAt(0, -28, lift) + new Vector3(side * apart, 0, 0);
                // Y uses the negated length, so 0.2 ends 0.2 below the root and -0.2 ends 0.2
                // above it.
                Vector3[] line =
                [
                    root,
                    root + new Vector3(side * 0.02f, -length * 0.55f, 0.05f),
                    root + new Vector3(side * 0.01f, -length, 0.07f),
                ];
                mesh.Tube(line, t => thickness * (1 - (0.8f * t)), Palette.White, 6);
            }
        };

    /// <summary>The red comb of a rooster, and the lobes below its beak.</summary>
    public static Feature Comb(Color color) =>
        (mesh, animal) =>
        {
            for (var i = -1; i <= 2; i++)
            {
                // The pitches are 108, 82, 56 and 30. The first passes 90, so that lobe falls
                // behind the top of the head. The heights 0.11, 0.13, 0.13 and 0.11 make the
                // middle two tallest.
                mesh.Ball(
                    animal.Head.PointAt(0, 82 - (i * 26), 0.05f),
                    new Vector3(0.055f, 0.14f - (0.02f * MathF.Abs(i - 0.5f)), 0.1f),
                    color,
                    2
                );
            }

            foreach (var side in Faces.Sides)
            {
                mesh.Ball(animal.Head.PointAt(side * 10, -42, 0.05f), new Vector3(0.05f, 0.11f, 0.05f), color, 2);
            }
        };

    /// <summary>Thin feathers that stand up with a ball at each tip.</summary>
    public static Feature Crest(Color stem, Color tip, int count = 5) =>
        (mesh, animal) =>
        {
            var root = animal.Head.PointAt(yaw: 180, pitch: 84, lift: -0.03f);
            for (var i = 0; i < count; i++)
            {
                // Centres the fan on zero: five feathers lean -40, -20, 0, 20 and 40 degrees.
                // Dividing by 2f keeps the half steps of an even count, so four give -30, -10, 10
                // and 30. Sine and cosine need radians.
                var lean = (i - ((count - 1) / 2f)) * 20 * Angles.ToRadians;
                var end = root + new Vector3(MathF.Sin(lean) * 0.34f, MathF.Cos(lean) * 0.34f, -0.04f);
                mesh.Tube([root, end], _ => 0.014f, stem, 3);
                mesh.Ball(end, 0.05f, tip, 2);
            }
        };

    /// <summary>A tuft of hair or feathers on top.</summary>
    public static Feature Tuft(Color color, float size = 1, int count = 3) =>
        (mesh, animal) =>
        {
            for (var i = 0; i < count; i++)
            {
                var lean = (i - ((count - 1) / 2f)) * 30;
                // The lean stays in degrees here because the placement takes degrees. The -20 tips
                // the strands backwards.
                using (mesh.At(animal.Head.PointAt(yaw: 180, pitch: 80, lift: -0.05f), new Vector3(-20, 0, -lean)))
                {
                    mesh.Frustum(Vector3.Zero, 0.07f * size, 0.008f, 0.26f * size, color, 5);
                }
            }
        };
}
