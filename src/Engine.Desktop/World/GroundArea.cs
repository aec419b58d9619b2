using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Desktop.World;

/// <summary>
/// A round part of the ground that maps of the world cover. It moves in strides, so that what was drawn for it stays
/// good while the camera follows the player.
/// </summary>
internal readonly record struct GroundArea(Vector2 Center, float Radius)
{
    private const float Furthest = 42;
    private const float Margin = 3;

    /// <summary>The ground that a camera sees, up to a distance where details no longer count.</summary>
    public static GroundArea SeenBy(Camera camera, in Matrix4x4 pose)
    {
        var least = new Vector2(float.MaxValue);
        var most = new Vector2(float.MinValue);
        foreach (var corner in (ReadOnlySpan<Vector2>)[new(-1, -1), new(1, -1), new(-1, 1), new(1, 1)])
        {
            var place = Below(corner, camera, pose);
            least = Vector2.Min(least, place);
            most = Vector2.Max(most, place);
        }

        return new GroundArea((least + most) / 2, Vector2.Distance(least, most) / 2);
    }

    /// <summary>This area as long as it covers the wanted one, else a new one with some room around it.</summary>
    public GroundArea Following(GroundArea wanted)
    {
        var covers = Vector2.Distance(Center, wanted.Center) + wanted.Radius <= Radius;
        return covers && Radius < wanted.Radius + (Margin * 3) ? this : wanted with { Radius = wanted.Radius + Margin };
    }

    /// <summary>Where the line of sight through a corner of the picture meets the ground, or ends above it.</summary>
    private static Vector2 Below(Vector2 corner, Camera camera, in Matrix4x4 pose)
    {
        var projection = camera.Projection;
        var across = new Vector2(corner.X / projection.M11, corner.Y / projection.M22);
        var (start, heading) = camera.IsOrthographic
            ? (new Vector3(across, 0), Vector3.UnitZ)
            : (Vector3.Zero, Vector3.Normalize(new Vector3(across, 1)));
        var eye = Vector3.Transform(start, pose);
        var sight = Vector3.TransformNormal(heading, pose);
        var length = sight.Y < -0.01f && eye.Y > 0 ? MathF.Min(eye.Y / -sight.Y, Furthest) : Furthest;
        var end = eye + (sight * length);
        return new Vector2(end.X, end.Z);
    }
}
