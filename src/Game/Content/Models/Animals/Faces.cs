/*
 * Builds facial features as Feature closures that draw on the head's ellipsoid when they run.
 * AtSurface moves the origin to a yaw and pitch on the head and turns local Z outwards, so a Z
 * offset or radius inside such a block means depth out of the face. Parts built up in layers share
 * one placement and keep their offsets relative to it, so they move together. Sides supplies the
 * mirroring here and in the other feature classes.
 */
namespace Driftrow.Content.Models.Animals;

/// <summary>Eyes, cheeks, noses and muzzles.</summary>
internal static class Faces
{
    private static readonly Color blush = Color.Hex(0xFF9C8C);

    /// <summary>Round dark eyes with a highlight.</summary>
    /// <param name="apart">Degrees from the middle of the face.</param>
    public static Feature Eyes(float apart = 23, float pitch = 8, float size = 1) =>
        (mesh, animal) =>
        {
            foreach (var side in Sides)
            {
                // The eye is sunk by 0.015, so at size 1 it stands out by 0.05 - 0.015 = 0.035.
                // The lift doesn't scale with size.
                using (animal.Head.AtSurface(mesh, side * apart, pitch, -0.015f))
                {
                    mesh.Ball(Vector3.Zero, new Vector3(0.068f, 0.088f, 0.05f) * size, Palette.Ink, 3);
                    // The X offset isn't multiplied by side, so the highlight falls on the same
                    // side of both eyes, as from one light.
                    mesh.Ball(new Vector3(0.022f, 0.034f, 0.04f) * size, 0.024f * size, Palette.White, 1);
                }
            }
        };

    public static Feature Cheeks(float apart = 44, float pitch = -12, float lift = -0.03f) =>
        (mesh, animal) =>
        {
            foreach (var side in Sides)
            {
                using (animal.Head.AtSurface(mesh, side * apart, pitch, lift))
                    mesh.Ball(Vector3.Zero, new Vector3(0.09f, 0.055f, 0.05f), blush, 2);
            }
        };

    public static Feature Nose =>
        (mesh, animal) =>
        {
            using (animal.Head.AtSurface(mesh, yaw: 0, pitch: -7, lift: 0.01f))
                mesh.Ball(Vector3.Zero, new Vector3(0.075f, 0.052f, 0.05f), Palette.Ink, 2);
        };

    /// <summary>A lighter mouth region, with a small nose on it.</summary>
    public static Feature Muzzle(Color color, Color nose, float size = 1) =>
        (mesh, animal) =>
        {
            using (animal.Head.AtSurface(mesh, yaw: 0, pitch: -14, lift: -0.04f))
            {
                mesh.Ball(Vector3.Zero, new Vector3(0.2f, 0.14f, 0.13f) * size, color, 3);
                // Size scales the offset as well as the radii, so the nose stays on the muzzle's
                // surface at every size.
                mesh.Ball(new Vector3(0, 0.075f, 0.105f) * size, new Vector3(0.07f, 0.048f, 0.045f) * size, nose, 2);
            }
        };

    /// <summary>The two thick whisker pads of a seal or walrus.</summary>
    public static Feature WhiskerPads(Color color, float size = 1) =>
        (mesh, animal) =>
        {
            using (animal.Head.AtSurface(mesh, yaw: 0, pitch: -16, lift: -0.02f))
            {
                // Each pad is 0.15 wide from its centre but only 0.105 off the middle, so the two
                // overlap and leave no gap.
                foreach (var side in Sides)
                    mesh.Ball(new Vector3(side * 0.105f, 0, 0.02f) * size, new Vector3(0.15f, 0.12f, 0.13f) * size, color, 3);
                mesh.Ball(new Vector3(0, 0.09f, 0.1f) * size, new Vector3(0.075f, 0.05f, 0.05f) * size, Palette.Ink, 2);
            }
        };

    /// <summary>The flat round snout of a pig.</summary>
    public static Feature Snout(Color color, float size = 1) =>
        (mesh, animal) =>
        {
            using (animal.Head.AtSurface(mesh, yaw: 0, pitch: -8, lift: -0.05f))
            using (mesh.At(Vector3.Zero, new Vector3(90, 0, 0)))
            {
                // The 90 degree turn points local Y out of the face, so the frustum's height is
                // the snout's length. At size 1 it shows 0.17 - 0.05 = 0.12, and the nostrils sit
                // at 0.17, on its front end.
                mesh.Frustum(Vector3.Zero, 0.2f * size, 0.165f * size, 0.17f * size, color, 12, color.Shade(1.08f));
                foreach (var side in Sides)
                {
                    mesh.Ball(new Vector3(side * 0.06f, 0.17f, 0) * size, new Vector3(0.028f, 0.015f, 0.045f) * size, Palette.Ink, 1);
                }
            }
        };

    /// <summary>A broad heavy mouth with nostrils on top.</summary>
    public static Feature BigMuzzle(Color color, Vector3 size) =>
        (mesh, animal) =>
        {
            using (animal.Head.AtSurface(mesh, yaw: 0, pitch: -22, lift: -0.1f))
            {
                mesh.Ball(new Vector3(0, 0, 0.08f), size, color, animal.Detail);
                foreach (var side in Sides)
                {
                    // The nostrils follow the muzzle's size. The fractions 0.38, 0.72 and 0.62
                    // have a combined length of about 1.02, just outside the ball's surface, and
                    // the 0.08 repeats the ball's own forward offset.
                    mesh.Ball(
                        new Vector3(side * size.X * 0.38f, size.Y * 0.72f, 0.08f + (size.Z * 0.62f)),
                        new Vector3(0.04f, 0.03f, 0.03f),
                        Palette.Ink,
                        1
                    );
                }
            }
        };

    /// <summary>A patch of another colour on the face.</summary>
    /// <param name="width">Degrees from the patch's centre to each side.</param>
    public static Feature Mask(Color color, float width = 52, float height = 44, float pitch = -6) =>
        (mesh, animal) => animal.Head.Patch(mesh, color, new Vector2(width, height), pitch);

    public static Feature Whiskers(Color color) =>
        (mesh, animal) =>
        {
            foreach (var side in Sides)
            {
                foreach (var tilt in new[] { -8, 10 })
                {
                    // The whisker starts at yaw 30 and is turned 60 more, so it points out
                    // sideways.
                    using (animal.Head.AtSurface(mesh, side * 30, -18))
                    using (mesh.At(Vector3.Zero, new Vector3(0, side * 60, 0)))
                    {
                        // Tilt is a factor for height, not an angle: -8 and 10 give -0.096 and
                        // 0.12 over a reach of 0.3, or about 18 degrees down and 22 up.
                        var end = new Vector3(0, tilt * 0.012f, 0.3f);
                        mesh.Tube([Vector3.Zero, end], _ => 0.008f, color, 3);
                    }
                }
            }
        };

    /// <summary>
    /// Multiplying a yaw or X offset by these gives the left side and then the right. The array is
    /// shared by the other feature classes, and readonly protects only the reference, so its
    /// elements must not be changed.
    /// </summary>
    internal static readonly float[] Sides = [-1, 1];
}
