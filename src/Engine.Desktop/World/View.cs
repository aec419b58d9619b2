using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Desktop.World;

/// <summary>
/// What one camera, or the sun, sees. This is the one place where the game's left-handed space meets the graphics
/// processor's: the projection keeps the space and only moves depth from 0..1 to -1..1. As seen faces then run clockwise
/// on the screen, <see cref="MeshBatches"/> drops the others by the side that the processor calls the front.
/// </summary>
internal readonly struct View
{
    private static readonly Matrix4x4 DepthToClip = new(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);
    private static readonly Matrix4x4 UpsideDown = Matrix4x4.CreateScale(1, -1, 1);

    private readonly Plane left;
    private readonly Plane right;
    private readonly Plane bottom;
    private readonly Plane top;
    private readonly Plane near;
    private readonly Plane far;

    /// <param name="pose">Where the eye stands and looks, with forward as z.</param>
    /// <param name="projection">From the eye's space to the picture, depth from 0 to 1.</param>
    /// <param name="isUpsideDown">For textures: their first row is the top one.</param>
    public View(in Matrix4x4 pose, in Matrix4x4 projection, bool isUpsideDown = false)
    {
        Eye = pose.Translation;
        Turn = pose;
        IsUpsideDown = isUpsideDown;
        var m = Camera.ViewFrom(pose) * projection;
        ToClip = m * DepthToClip;
        if (isUpsideDown)
            ToClip *= UpsideDown;
        left = Normal(m.M14 + m.M11, m.M24 + m.M21, m.M34 + m.M31, m.M44 + m.M41);
        right = Normal(m.M14 - m.M11, m.M24 - m.M21, m.M34 - m.M31, m.M44 - m.M41);
        bottom = Normal(m.M14 + m.M12, m.M24 + m.M22, m.M34 + m.M32, m.M44 + m.M42);
        top = Normal(m.M14 - m.M12, m.M24 - m.M22, m.M34 - m.M32, m.M44 - m.M42);
        near = Normal(m.M13, m.M23, m.M33, m.M43);
        far = Normal(m.M14 - m.M13, m.M24 - m.M23, m.M34 - m.M33, m.M44 - m.M43);
    }

    public Vector3 Eye { get; }

    /// <summary>Takes directions of the eye's space to the world.</summary>
    public Matrix4x4 Turn { get; }

    public Matrix4x4 ToClip { get; }

    public bool IsUpsideDown { get; }

    /// <summary>Whether any of a sphere (centre and radius) can be in the picture.</summary>
    public bool Sees(Vector4 sphere)
    {
        var center = new Vector3(sphere.X, sphere.Y, sphere.Z);
        var reach = -sphere.W;
        return Plane.DotCoordinate(left, center) >= reach
            && Plane.DotCoordinate(right, center) >= reach
            && Plane.DotCoordinate(bottom, center) >= reach
            && Plane.DotCoordinate(top, center) >= reach
            && Plane.DotCoordinate(near, center) >= reach
            && Plane.DotCoordinate(far, center) >= reach;
    }

    private static Plane Normal(float x, float y, float z, float d) => Plane.Normalize(new Plane(x, y, z, d));
}
