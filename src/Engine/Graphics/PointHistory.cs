using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>Stores a list of points for the last two steps and interpolates them, as <see cref="PoseHistory"/> does for poses.</summary>
internal sealed class PointHistory
{
    private const float TeleportDistance = 2;

    private Vector3[] previous = [];
    private Vector3[] current = [];

    public int Count => current.Length;

    public void Capture(ReadOnlySpan<Vector3> points)
    {
        (previous, current) = (current, previous);
        if (current.Length != points.Length)
            current = new Vector3[points.Length];
        points.CopyTo(current);
        if (previous.Length != current.Length)
            previous = [.. current];
    }

    public Vector3 At(int index, float blend)
    {
        var (from, to) = (previous[index], current[index]);
        return Vector3.DistanceSquared(from, to) > TeleportDistance * TeleportDistance ? to : Vector3.Lerp(from, to, blend);
    }
}
