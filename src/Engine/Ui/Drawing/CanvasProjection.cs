using System.Numerics;

namespace Driftrow.Engine.Ui;

/// <summary>
/// An affine projection from world space to pixels from the window's upper left. For a world canvas it approximates the camera's
/// perspective: exact at the canvas's position, and close enough across a sign or badge.
/// </summary>
/// <param name="Depth">The coefficients that map a position to its depth, from 0 to 1; all 0 for a canvas drawn over the world.</param>
internal readonly record struct CanvasProjection(Vector2 X, Vector2 Y, Vector2 Z, Vector2 Origin, Vector4 Depth = default)
{
    public static CanvasProjection ForScreen(float height) => new(Vector2.UnitX, -Vector2.UnitY, Vector2.Zero, new Vector2(0, height));

    /// <summary>Returns the matrix from an element's local space to the screen.</summary>
    public Matrix3x2 LocalToScreen(in Matrix4x4 pose)
    {
        var right = ProjectVector(pose.M11, pose.M12, pose.M13);
        var up = ProjectVector(pose.M21, pose.M22, pose.M23);
        var position = ProjectVector(pose.M41, pose.M42, pose.M43) + Origin;
        return new Matrix3x2(right.X, right.Y, up.X, up.Y, position.X, position.Y);
    }

    public float DepthOf(in Matrix4x4 pose) => Vector4.Dot(Depth, new Vector4(pose.Translation, 1));

    private Vector2 ProjectVector(float x, float y, float z) => (X * x) + (Y * y) + (Z * z);
}
