using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>
/// Stores an object's pose for the last two steps, so that rendering can interpolate between them. Objects that were teleported or just
/// enabled are not interpolated.
/// </summary>
public struct PoseHistory
{
    /// <summary>A longer move in one step counts as a teleport.</summary>
    private const float TeleportDistance = 2;

    private Matrix4x4 previous;
    private int version;
    private bool isStill;

    public Matrix4x4 Current { get; private set; }

    /// <summary>Whether a pose was captured since creation or the last <see cref="Restart"/>.</summary>
    public bool HasPose { get; private set; }

    /// <summary>Records the pose after a step. Returns true if it changed.</summary>
    public bool Capture(Transform transform)
    {
        isStill = HasPose && transform.Version == version;
        if (isStill)
            return false;

        var pose = transform.LocalToWorld;
        version = transform.Version;
        previous = HasPose && IsContinuousMove(Current, pose) ? Current : pose;
        Current = pose;
        HasPose = true;
        return true;
    }

    /// <summary>Discards the recorded poses, so that the next one is not interpolated.</summary>
    public void Restart() => HasPose = false;

    /// <param name="blend">0 is the step before the last, 1 the last.</param>
    public readonly Matrix4x4 At(float blend) => isStill || blend >= 1 ? Current : Interpolate(previous, Current, blend);

    /// <summary>Interpolates between two poses. Returns the later one if the move counts as a teleport.</summary>
    public static Matrix4x4 Interpolate(in Matrix4x4 from, in Matrix4x4 to, float blend)
    {
        if (!IsContinuousMove(from, to))
            return to;
        var x = InterpolateAxis(new(from.M11, from.M12, from.M13), new(to.M11, to.M12, to.M13), blend);
        var y = InterpolateAxis(new(from.M21, from.M22, from.M23), new(to.M21, to.M22, to.M23), blend);
        var z = InterpolateAxis(new(from.M31, from.M32, from.M33), new(to.M31, to.M32, to.M33), blend);
        var position = Vector3.Lerp(from.Translation, to.Translation, blend);
        return new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, position.X, position.Y, position.Z, 1);
    }

    private static bool IsContinuousMove(in Matrix4x4 from, in Matrix4x4 to) =>
        Vector3.DistanceSquared(from.Translation, to.Translation) <= TeleportDistance * TeleportDistance;

    /// <summary>Interpolates an axis's direction and length separately; a plain lerp would shorten it while it rotates.</summary>
    private static Vector3 InterpolateAxis(Vector3 from, Vector3 to, float blend)
    {
        var before = from.Length();
        var after = to.Length();
        if (before < 1e-5f || after < 1e-5f)
            return Vector3.Lerp(from, to, blend);
        var direction = Vector3.Lerp(from / before, to / after, blend);
        var length = direction.Length();
        // Opposite directions can't be interpolated.
        return length < 0.1f ? to : direction * (float.Lerp(before, after, blend) / length);
    }
}
