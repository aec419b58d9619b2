using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Desktop.World;

/// <summary>
/// The circle on the ground that the shadow and height maps cover. It moves in large steps, so that the cached maps stay valid while the
/// camera follows the player.
/// </summary>
internal readonly record struct GroundArea(Vector2 Center, float Radius)
{
    private const float MaxDistance = 42;
    private const float Margin = 3;

    /// <summary>Returns the circle around the ground that a camera sees, up to a maximum distance.</summary>
    public static GroundArea SeenBy(Camera camera, in Matrix4x4 pose)
    {
        var min = new Vector2(float.MaxValue);
        var max = new Vector2(float.MinValue);
        foreach (var corner in (ReadOnlySpan<Vector2>)[new(-1, -1), new(1, -1), new(-1, 1), new(1, 1)])
        {
            var point = GroundPointAt(corner, camera, pose);
            min = Vector2.Min(min, point);
            max = Vector2.Max(max, point);
        }

        return new GroundArea((min + max) / 2, Vector2.Distance(min, max) / 2);
    }

    /// <summary>
    /// Returns this area if it still covers the wanted one and isn't much larger; otherwise the wanted one plus a margin.
    /// </summary>
    public GroundArea UpdatedToCover(GroundArea wanted)
    {
        var covers = Vector2.Distance(Center, wanted.Center) + wanted.Radius <= Radius;
        return covers && Radius < wanted.Radius + (Margin * 3) ? this : wanted with { Radius = wanted.Radius + Margin };
    }

    /// <summary>Returns the x and z where the ray through a viewport corner hits the ground or reaches the maximum distance.</summary>
    private static Vector2 GroundPointAt(Vector2 corner, Camera camera, in Matrix4x4 pose)
    {
        var projection = camera.Projection;
        var across = new Vector2(corner.X / projection.M11, corner.Y / projection.M22);
        var (start, heading) = camera.IsOrthographic
            ? (new Vector3(across, 0), Vector3.UnitZ)
            : (Vector3.Zero, Vector3.Normalize(new Vector3(across, 1)));
        var eye = Vector3.Transform(start, pose);
        var sight = Vector3.TransformNormal(heading, pose);
        var length = sight.Y < -0.01f && eye.Y > 0 ? MathF.Min(eye.Y / -sight.Y, MaxDistance) : MaxDistance;
        var end = eye + (sight * length);
        return new Vector2(end.X, end.Z);
    }
}
