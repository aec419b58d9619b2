/*
 * Builds coverings for the body and head as Feature closures that place simple shapes on an
 * animal's ellipsoids when they run. Surface positions come from a yaw, a pitch and a lift, where
 * a negative lift sinks a shape so that it joins the surface. Loops turn an index into angles, so
 * a count and its step must change together. Curls reads the head and the others read the body or
 * shoulders, which decides the feature list each belongs to.
 */
namespace Driftrow.Content.Models.Animals;

/// <summary>Body features: bellies, wool, manes and shells.</summary>
internal static class Coats
{
    public static Feature Belly(float width = 46, float height = 48) =>
        (mesh, animal) => animal.Body.Patch(mesh, animal.Belly, new Vector2(width, height), -12);

    public static Feature Wool(Color color) =>
        (mesh, animal) =>
        {
            for (var ring = 0; ring < 4; ring++)
            {
                var pitch = -30 + (ring * 32);
                // The rings thin out towards the top: 8, 7, 6 and 3 balls at pitch -30, 2, 34 and
                // 66.
                var count = ring == 3 ? 3 : 8 - ring;
                for (var i = 0; i < count; i++)
                {
                    var yaw = (i * 360f / count) + (ring * 20);
                    // Leaves room for the head: a cosine above 0.6 means within about 53 degrees
                    // of the front. Ring 2 loses its balls at yaw 40 and 340, while ring 3, at 60,
                    // 180 and 300, loses none.
                    var isBelowFace = ring >= 2 && MathF.Cos(yaw * Angles.ToRadians) > 0.6f;
                    if (isBelowFace)
                        continue;
                    var center = animal.Body.PointAt(yaw, pitch, -0.05f);
                    mesh.Ball(center, mesh.Between(0.2f, 0.25f), mesh.Vary(color), 2);
                }
            }
        };

    /// <summary>Wool or hair on top of the head.</summary>
    public static Feature Curls(Color color, float size = 0.17f) =>
        (mesh, animal) =>
        {
            // The 36 degree offset puts a curl on each side of the forehead's middle instead of
            // one on it.
            for (var i = 0; i < 5; i++)
                mesh.Ball(animal.Head.PointAt((i * 72) + 36, 62, -0.02f), size, mesh.Vary(color), 2);
            mesh.Ball(animal.Head.PointAt(yaw: 0, pitch: 90, lift: 0.02f), size * 1.1f, color, 2);
        };

    public static Feature Mane(Color color) =>
        (mesh, animal) =>
        {
            for (var i = 0; i < 9; i++)
            {
                // Nine tufts stand 40 degrees apart. At a body width of 0.7 neighbours are about
                // 0.33 apart, less than twice their smallest horizontal radius of 0.2, so they
                // overlap; above a width of about 0.86 gaps could open.
                var center =
                    animal.Shoulders
                    + (new Vector3(MathF.Sin(i * MathF.Tau / 9), 0, MathF.Cos(i * MathF.Tau / 9)) * animal.BodySize.X * 0.68f);
                mesh.Ball(center + new Vector3(0, -0.06f, 0), new Vector3(0.22f, 0.26f, 0.2f), mesh.Vary(color, 0.05f), 2);
            }
        };

    /// <summary>Bristles along the back of the head and the spine.</summary>
    public static Feature Bristles(Color color) =>
        (mesh, animal) =>
        {
            for (var i = 0; i < 5; i++)
            {
                var pitch = 66 - (i * 20);
                // A frustum grows along local Y, which runs along the surface here. The 60 degree
                // turn below raises the bristle towards the outward direction.
                using (animal.Body.AtSurface(mesh, 180, pitch, -0.06f))
                using (mesh.At(Vector3.Zero, new Vector3(60, 0, 0)))
                    mesh.Frustum(Vector3.Zero, bottomRadius: 0.08f, topRadius: 0, height: 0.24f, color, sides: 4);
            }
        };

    public static Feature Shell(Color plates, Color rim) =>
        (mesh, animal) =>
        {
            var center = animal.Body.Center + new Vector3(0, 0.02f, -0.2f);
            var radii = animal.BodySize * new Vector3(1.08f, 1.02f, 0.86f);
            // Smooth is state on the shared builder, so it must be true again before the next
            // feature draws, or that one would get this setting too.
            mesh.Smooth = false;
            mesh.Ball(
                center,
                radii,
                plates,
                3,
                paint: d => d.Z > -0.12f ? rim : plates.Shade(0.92f + (0.16f * MathF.Abs(MathF.Sin(d.X * 9) * MathF.Cos(d.Y * 7))))
            );
            mesh.Smooth = true;
        };

    /// <summary>Ridges down the back.</summary>
    public static Feature Ridges(Color color) =>
        (mesh, animal) =>
        {
            for (var i = 0; i < 5; i++)
            {
                foreach (var side in Faces.Sides)
                {
                    using (animal.Body.AtSurface(mesh, 180 + (side * 14), 62 - (i * 22), -0.03f))
                        mesh.Ball(Vector3.Zero, new Vector3(0.07f, 0.1f, 0.07f), color, 1);
                }
            }
        };

    public static Feature Spots(Color color) =>
        (mesh, animal) =>
        {
            foreach (
                var (yaw, pitch, size) in new[]
                {
                    (120f, 40f, 0.1f),
                    (150, 10, 0.13f),
                    (-140, 30, 0.12f),
                    (-110, 0, 0.08f),
                    (175, 48, 0.09f),
                    (-165, -10, 0.1f),
                }
            )
            {
                // The ball is 0.035 deep and sunk by 0.02, so a spot stands out by only 0.015.
                using (animal.Body.AtSurface(mesh, yaw, pitch, -0.02f))
                    mesh.Ball(Vector3.Zero, new Vector3(size, size, 0.035f), color, 2);
            }
        };

    /// <summary>A slim neck from the shoulders to the head. Add it to the body.</summary>
    public static Feature LongNeck(Color color, float thickness = 0.13f) =>
        (mesh, animal) =>
        {
            var top = animal.Shoulders + new Vector3(0, animal.NeckLength + 0.08f, 0.02f);
            Vector3[] line =
            [
                animal.Shoulders - new Vector3(0, 0.2f, 0),
                Vector3.Lerp(animal.Shoulders, top, 0.5f) + new Vector3(0, 0, 0.07f),
                top,
            ];
            // The radius falls from 1.25 to 0.9 times the thickness, by default from about 0.163
            // to 0.117. The line starts below the shoulders, which hides the tube's lower end in
            // the body.
            mesh.Tube(line, t => thickness * (1.25f - (0.35f * t)), color, 8);
        };
}
