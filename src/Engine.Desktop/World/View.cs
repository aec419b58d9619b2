using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Desktop.World;

/// <summary>
/// The matrices and frustum of a camera or the sun. This is the only conversion from the game's left-handed space to OpenGL: the projection
/// keeps the handedness and only remaps depth from 0..1 to -1..1. Visible faces are then clockwise on the screen, so
/// <see cref="RenderState"/> culls OpenGL's front faces.
/// </summary>
internal readonly struct View
{
    private static readonly Matrix4x4 depthToClip = new(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);
    private static readonly Matrix4x4 upsideDown = Matrix4x4.CreateScale(1, -1, 1);

    private readonly Plane left;
    private readonly Plane right;
    private readonly Plane bottom;
    private readonly Plane top;
    private readonly Plane near;
    private readonly Plane far;

    /// <param name="pose">The camera's world matrix; z is forward.</param>
    /// <param name="projection">The projection from view space to clip space, with depth from 0 to 1.</param>
    /// <param name="isUpsideDown">Flips the image vertically; for textures, whose first row is the top one.</param>
    public View(in Matrix4x4 pose, in Matrix4x4 projection, bool isUpsideDown = false)
    {
        Eye = pose.Translation;
        ToWorld = pose;
        IsUpsideDown = isUpsideDown;
        var m = Camera.ViewFrom(pose) * projection;
        ToClip = m * depthToClip;
        if (isUpsideDown)
            ToClip *= upsideDown;
        left = NormalizedPlane(m.M14 + m.M11, m.M24 + m.M21, m.M34 + m.M31, m.M44 + m.M41);
        right = NormalizedPlane(m.M14 - m.M11, m.M24 - m.M21, m.M34 - m.M31, m.M44 - m.M41);
        bottom = NormalizedPlane(m.M14 + m.M12, m.M24 + m.M22, m.M34 + m.M32, m.M44 + m.M42);
        top = NormalizedPlane(m.M14 - m.M12, m.M24 - m.M22, m.M34 - m.M32, m.M44 - m.M42);
        near = NormalizedPlane(m.M13, m.M23, m.M33, m.M43);
        far = NormalizedPlane(m.M14 - m.M13, m.M24 - m.M23, m.M34 - m.M33, m.M44 - m.M43);
    }

    public Vector3 Eye { get; }

    /// <summary>The matrix from view space to world space.</summary>
    public Matrix4x4 ToWorld { get; }

    public Matrix4x4 ToClip { get; }

    public bool IsUpsideDown { get; }

    /// <summary>Whether a sphere (centre and radius) may intersect the frustum.</summary>
    public bool Intersects(Vector4 sphere)
    {
        var center = new Vector3(sphere.X, sphere.Y, sphere.Z);
        var minDistance = -sphere.W;
        return Plane.DotCoordinate(left, center) >= minDistance
            && Plane.DotCoordinate(right, center) >= minDistance
            && Plane.DotCoordinate(bottom, center) >= minDistance
            && Plane.DotCoordinate(top, center) >= minDistance
            && Plane.DotCoordinate(near, center) >= minDistance
            && Plane.DotCoordinate(far, center) >= minDistance;
    }

    private static Plane NormalizedPlane(float x, float y, float z, float d) => Plane.Normalize(new Plane(x, y, z, d));
}
