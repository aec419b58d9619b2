/*
 * Converts between quaternions and Euler angles in degrees, and builds rotations from directions.
 * FromRotation undoes the z, x, y order of ToRotation, so the two must change together. Angles may
 * come back in another form for the same rotation: -30 about x reads as 330.
 */
using System.Numerics;

namespace Driftrow.Engine;

/// <summary>Conversions between rotations and Euler angles in degrees.</summary>
public static class Angles
{
    public const float ToRadians = MathF.PI / 180f;
    public const float ToDegrees = 180f / MathF.PI;

    /// <summary>The rotation about z, then x, then y.</summary>
    public static Quaternion ToRotation(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * ToRadians, degrees.X * ToRadians, degrees.Z * ToRadians);

    public static Quaternion ToRotation(float x, float y, float z) => ToRotation(new Vector3(x, y, z));

    /// <summary>A rotation about the vertical axis.</summary>
    public static Quaternion Yaw(float degrees) => Quaternion.CreateFromAxisAngle(Vector3.UnitY, degrees * ToRadians);

    /// <summary>The Euler angles of a rotation, each from 0 up to 360 degrees.</summary>
    public static Vector3 FromRotation(Quaternion q)
    {
        // Rounding can push the sine just past 1, where Asin would return NaN.
        var sinX = Math.Clamp(2f * ((q.W * q.X) - (q.Y * q.Z)), -1f, 1f);
        float x,
            y,
            z;
        // Close to 90 degrees up or down, y and z turn about the same axis and cannot be told
        // apart. All of the turn goes to y: x 90, y 30, z 10 reads back as 90, 20, 0.
        if (MathF.Abs(sinX) > 0.99999f)
        {
            x = MathF.CopySign(MathF.PI / 2f, sinX);
            y = 2f * MathF.Atan2(q.Y, q.W);
            z = 0;
        }
        else
        {
            x = MathF.Asin(sinX);
            y = MathF.Atan2(2f * ((q.W * q.Y) + (q.X * q.Z)), 1f - (2f * ((q.X * q.X) + (q.Y * q.Y))));
            z = MathF.Atan2(2f * ((q.W * q.Z) + (q.X * q.Y)), 1f - (2f * ((q.X * q.X) + (q.Z * q.Z))));
        }

        return new Vector3(Wrap(x * ToDegrees), Wrap(y * ToDegrees), Wrap(z * ToDegrees));
    }

    /// <summary>The rotation that points the forward axis along a direction.</summary>
    public static Quaternion LookRotation(Vector3 direction, Vector3 up)
    {
        // Normalizing a zero vector would give NaN.
        if (direction.LengthSquared() < 1e-12f)
            return Quaternion.Identity;
        var forward = Vector3.Normalize(direction);
        var right = Vector3.Cross(up, forward);
        // The cross product vanishes when the direction is parallel to up, so the x axis serves as
        // right.
        right = right.LengthSquared() < 1e-10f ? Vector3.UnitX : Vector3.Normalize(right);
        var top = Vector3.Cross(forward, right);
        // System.Numerics multiplies row vectors, so the rows are the directions to which x, y and
        // z turn.
        return Quaternion.Normalize(
            Quaternion.CreateFromRotationMatrix(
                new Matrix4x4(right.X, right.Y, right.Z, 0, top.X, top.Y, top.Z, 0, forward.X, forward.Y, forward.Z, 0, 0, 0, 0, 1)
            )
        );
    }

    private static float Wrap(float degrees)
    {
        // The remainder keeps its sign: -450 leaves -90, which becomes 270.
        var wrapped = degrees % 360f;
        return wrapped < 0 ? wrapped + 360f : wrapped;
    }
}
