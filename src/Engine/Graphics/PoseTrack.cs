using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>
/// Where something stood after the last two steps of the rules, so that the display can show it in between. Leaps and
/// things that just appeared are shown at their new place at once.
/// </summary>
public struct PoseTrack
{
    /// <summary>Whoever moves further than this in one step was put there, and didn't walk.</summary>
    private const float LongestWalk = 2;

    private Matrix4x4 previous;
    private int version;
    private bool isStill;

    public Matrix4x4 Current { get; private set; }

    /// <summary>Whether a pose was noted since the start or <see cref="Restart"/>.</summary>
    public bool IsKnown { get; private set; }

    /// <summary>Notes the pose after a step; true when it differs from the one before.</summary>
    public bool Capture(Transform transform)
    {
        isStill = IsKnown && transform.Version == version;
        if (isStill)
            return false;

        var pose = transform.LocalToWorld;
        version = transform.Version;
        previous = IsKnown && IsWalk(Current, pose) ? Current : pose;
        Current = pose;
        IsKnown = true;
        return true;
    }

    /// <summary>Forgets the past: the next pose is shown as it is.</summary>
    public void Restart() => IsKnown = false;

    /// <param name="blend">0 is the step before the last, 1 the last.</param>
    public readonly Matrix4x4 At(float blend) => isStill || blend >= 1 ? Current : Between(previous, Current, blend);

    /// <summary>A pose between two of the same thing; the later one when it can't have moved there in one step.</summary>
    public static Matrix4x4 Between(in Matrix4x4 from, in Matrix4x4 to, float blend)
    {
        if (!IsWalk(from, to))
            return to;
        var x = Axis(new(from.M11, from.M12, from.M13), new(to.M11, to.M12, to.M13), blend);
        var y = Axis(new(from.M21, from.M22, from.M23), new(to.M21, to.M22, to.M23), blend);
        var z = Axis(new(from.M31, from.M32, from.M33), new(to.M31, to.M32, to.M33), blend);
        var place = Vector3.Lerp(from.Translation, to.Translation, blend);
        return new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, place.X, place.Y, place.Z, 1);
    }

    private static bool IsWalk(in Matrix4x4 from, in Matrix4x4 to) =>
        Vector3.DistanceSquared(from.Translation, to.Translation) <= LongestWalk * LongestWalk;

    /// <summary>Turns an axis on its way without shortening it, as a plain blend would.</summary>
    private static Vector3 Axis(Vector3 from, Vector3 to, float blend)
    {
        var before = from.Length();
        var after = to.Length();
        if (before < 1e-5f || after < 1e-5f)
            return Vector3.Lerp(from, to, blend);
        var direction = Vector3.Lerp(from / before, to / after, blend);
        var length = direction.Length();
        // Opposite directions have no middle.
        return length < 0.1f ? to : direction * (float.Lerp(before, after, blend) / length);
    }
}
