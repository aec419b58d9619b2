using System.Numerics;
using System.Runtime.CompilerServices;

namespace Driftrow.Engine.Physics;

/// <summary>
/// A collider's volume in world space: a ground footprint extruded between two heights. The footprint is a rotated rectangle, or a circle
/// when there is a radius.
/// </summary>
internal partial struct CollisionShape
{
    public float X;
    public float Z;
    public float Bottom;
    public float Top;

    /// <summary>Direction of the box's own x axis on the ground.</summary>
    public float AxisX;
    public float AxisZ;
    public float HalfX;
    public float HalfZ;
    public float Radius;

    /// <summary>Half extents of the footprint's axis-aligned bounds.</summary>
    public float ExtentX;
    public float ExtentZ;

    public readonly Vector3 Center => new(X, (Bottom + Top) / 2, Z);

    /// <summary>The smallest half extent: how far the shape can move without tunnelling through a thin collider.</summary>
    public readonly float MinHalfExtent => MathF.Min(MathF.Min(HalfX, HalfZ) + Radius, (Top - Bottom) / 2);

    public static CollisionShape Cylinder(in Matrix4x4 localToWorld, Vector3 center, float radius, float height)
    {
        var worldCenter = Vector3.Transform(center, localToWorld);
        var horizontalScale = MathF.Max(
            new Vector3(localToWorld.M11, localToWorld.M12, localToWorld.M13).Length(),
            new Vector3(localToWorld.M31, localToWorld.M32, localToWorld.M33).Length()
        );
        var half = height * new Vector3(localToWorld.M21, localToWorld.M22, localToWorld.M23).Length() / 2;
        radius *= horizontalScale;
        return new CollisionShape
        {
            X = worldCenter.X,
            Z = worldCenter.Z,
            Bottom = worldCenter.Y - half,
            Top = worldCenter.Y + half,
            AxisX = 1,
            Radius = radius,
            ExtentX = radius,
            ExtentZ = radius,
        };
    }

    /// <summary>Creates a box shape. A tilted box becomes its upright bounding box.</summary>
    public static CollisionShape Box(in Matrix4x4 localToWorld, Vector3 center, Vector3 size)
    {
        var worldCenter = Vector3.Transform(center, localToWorld);
        var x = new Vector3(localToWorld.M11, localToWorld.M12, localToWorld.M13) * (size.X / 2);
        var y = new Vector3(localToWorld.M21, localToWorld.M22, localToWorld.M23) * (size.Y / 2);
        var z = new Vector3(localToWorld.M31, localToWorld.M32, localToWorld.M33) * (size.Z / 2);
        var axis = GroundAxis(localToWorld);
        var across = new Vector2(-axis.Y, axis.X);
        var halfX = ProjectedExtent(axis, x, y, z);
        var halfZ = ProjectedExtent(across, x, y, z);
        var halfY = MathF.Abs(x.Y) + MathF.Abs(y.Y) + MathF.Abs(z.Y);
        return new CollisionShape
        {
            X = worldCenter.X,
            Z = worldCenter.Z,
            Bottom = worldCenter.Y - halfY,
            Top = worldCenter.Y + halfY,
            AxisX = axis.X,
            AxisZ = axis.Y,
            HalfX = halfX,
            HalfZ = halfZ,
            ExtentX = (MathF.Abs(axis.X) * halfX) + (MathF.Abs(axis.Y) * halfZ),
            ExtentZ = (MathF.Abs(axis.Y) * halfX) + (MathF.Abs(axis.X) * halfZ),
        };
    }

    /// <summary>Converts a ground point to the footprint's local space.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public readonly Vector2 ToLocal(float x, float z)
    {
        var (dx, dz) = (x - X, z - Z);
        return new Vector2((dx * AxisX) + (dz * AxisZ), (dz * AxisX) - (dx * AxisZ));
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public readonly Vector2 ToWorld(Vector2 local) => new((local.X * AxisX) - (local.Y * AxisZ), (local.X * AxisZ) + (local.Y * AxisX));

    private static Vector2 GroundAxis(in Matrix4x4 localToWorld)
    {
        var axis = new Vector2(localToWorld.M11, localToWorld.M13);
        var other = new Vector2(localToWorld.M33, -localToWorld.M31);
        if (other.LengthSquared() > axis.LengthSquared() * 1.01f)
            axis = other;
        var length = axis.Length();
        return length < 1e-6f ? Vector2.UnitX : axis / length;
    }

    private static float ProjectedExtent(Vector2 axis, Vector3 x, Vector3 y, Vector3 z) =>
        MathF.Abs((x.X * axis.X) + (x.Z * axis.Y))
        + MathF.Abs((y.X * axis.X) + (y.Z * axis.Y))
        + MathF.Abs((z.X * axis.X) + (z.Z * axis.Y));
}
