using System.Numerics;
using System.Runtime.CompilerServices;

namespace Driftrow.Engine.Physics;

/// <summary>
/// A collider's volume in world space: a ground footprint extruded between two heights. The footprint is a rotated rectangle, or a circle
/// when there is a radius.
/// </summary>
internal struct CollisionShape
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

    public readonly CollisionShape MovedBy(Vector3 displacement)
    {
        var moved = this;
        moved.X += displacement.X;
        moved.Z += displacement.Z;
        moved.Bottom += displacement.Y;
        moved.Top += displacement.Y;
        return moved;
    }

    /// <summary>Returns the shape with its bounds extended over the movement that brought it here.</summary>
    public readonly CollisionShape Swept(Vector3 displacement)
    {
        var stretched = MovedBy(displacement / -2);
        stretched.ExtentX += MathF.Abs(displacement.X) / 2;
        stretched.ExtentZ += MathF.Abs(displacement.Z) / 2;
        return stretched;
    }

    public readonly bool Overlaps(in CollisionShape other)
    {
        if (Bottom > other.Top || other.Bottom > Top)
            return false;
        var (dx, dz) = (MathF.Abs(X - other.X), MathF.Abs(Z - other.Z));
        if (dx > ExtentX + other.ExtentX || dz > ExtentZ + other.ExtentZ)
            return false;
        if (Radius > 0)
            return other.Distance(X, Z) <= Radius;
        if (other.Radius > 0)
            return Distance(other.X, other.Z) <= other.Radius;
        return !HasSeparatingAxis(other) && !other.HasSeparatingAxis(this);
    }

    /// <summary>The distance from a ground point to the footprint; 0 inside.</summary>
    public readonly float Distance(float x, float z)
    {
        var local = ToLocal(x, z);
        if (Radius > 0)
            return MathF.Max(local.Length() - Radius, 0);
        var outX = MathF.Max(MathF.Abs(local.X) - HalfX, 0);
        var outZ = MathF.Max(MathF.Abs(local.Y) - HalfZ, 0);
        return MathF.Sqrt((outX * outX) + (outZ * outZ));
    }

    /// <summary>The shortest horizontal displacement that moves a circle out of the footprint; zero when they don't overlap.</summary>
    public readonly Vector2 Penetration(float x, float z, float radius)
    {
        var local = ToLocal(x, z);
        if (Radius > 0)
            return RadialPush(local, Radius + radius);
        var edge = Vector2.Clamp(local, new Vector2(-HalfX, -HalfZ), new Vector2(HalfX, HalfZ));
        if (local != edge)
            return ToWorld(RadialPush(local - edge, radius));
        var depthX = HalfX - MathF.Abs(local.X) + radius;
        var depthZ = HalfZ - MathF.Abs(local.Y) + radius;
        return ToWorld(depthX < depthZ ? new Vector2(MathF.CopySign(depthX, local.X), 0) : new Vector2(0, MathF.CopySign(depthZ, local.Y)));
    }

    /// <summary>Whether a ray enters the shape from outside within a length.</summary>
    public readonly bool Intersects(Vector3 origin, Vector3 direction, float length, out float distance, out Vector3 normal)
    {
        var enter = float.NegativeInfinity;
        var leave = length;
        normal = default;
        distance = 0;
        // PERF: most rays are vertical and miss most colliders in their cell.
        var isVertical = direction.X == 0 && direction.Z == 0;
        if (isVertical && (MathF.Abs(origin.X - X) > ExtentX || MathF.Abs(origin.Z - Z) > ExtentZ))
            return false;
        if (!Clip(origin.Y, direction.Y, Bottom, Top, Vector3.UnitY, ref enter, ref leave, ref normal))
            return false;
        var from = ToLocal(origin.X, origin.Z);
        var along = new Vector2((direction.X * AxisX) + (direction.Z * AxisZ), (direction.Z * AxisX) - (direction.X * AxisZ));
        var inside =
            Radius > 0
                ? ClipCylinder(from, along, ref enter, ref leave, ref normal)
                : Clip(from.X, along.X, -HalfX, HalfX, new Vector3(AxisX, 0, AxisZ), ref enter, ref leave, ref normal)
                    && Clip(from.Y, along.Y, -HalfZ, HalfZ, new Vector3(-AxisZ, 0, AxisX), ref enter, ref leave, ref normal);
        distance = enter;
        return inside && enter >= 0;
    }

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

    /// <summary>Whether one of this box's axes separates it from another box.</summary>
    private readonly bool HasSeparatingAxis(in CollisionShape other)
    {
        var between = ToLocal(other.X, other.Z);
        var cos = MathF.Abs((AxisX * other.AxisX) + (AxisZ * other.AxisZ));
        var sin = MathF.Abs((AxisX * other.AxisZ) - (AxisZ * other.AxisX));
        return MathF.Abs(between.X) > HalfX + (cos * other.HalfX) + (sin * other.HalfZ)
            || MathF.Abs(between.Y) > HalfZ + (sin * other.HalfX) + (cos * other.HalfZ);
    }

    /// <summary>The displacement that moves a point radially out to a distance from the origin; zero if it is that far already.</summary>
    private static Vector2 RadialPush(Vector2 point, float distance)
    {
        var length = point.Length();
        if (length >= distance)
            return default;
        return length > 1e-6f ? point * ((distance - length) / length) : new Vector2(distance, 0);
    }

    /// <summary>Clips the ray's interval to the slab between two parallel planes. Returns false if nothing remains.</summary>
    private static bool Clip(
        float from,
        float along,
        float low,
        float high,
        Vector3 axis,
        ref float enter,
        ref float leave,
        ref Vector3 normal
    )
    {
        if (MathF.Abs(along) < 1e-9f)
            return from >= low && from <= high;
        var (near, far) = ((low - from) / along, (high - from) / along);
        if (near > far)
            (near, far) = (far, near);
        if (near > enter)
        {
            enter = near;
            normal = along > 0 ? -axis : axis;
        }

        leave = MathF.Min(leave, far);
        return enter <= leave;
    }

    private readonly bool ClipCylinder(Vector2 from, Vector2 along, ref float enter, ref float leave, ref Vector3 normal)
    {
        var a = along.LengthSquared();
        var c = from.LengthSquared() - (Radius * Radius);
        if (a < 1e-12f)
            return c <= 0;
        var b = Vector2.Dot(from, along);
        var root = (b * b) - (a * c);
        if (root < 0)
            return false;
        root = MathF.Sqrt(root);
        var (near, far) = ((-b - root) / a, (-b + root) / a);
        if (near > enter)
        {
            enter = near;
            var point = (from + (along * near)) / Radius;
            // A cylinder is never rotated, so its local directions are world directions.
            normal = new Vector3(point.X, 0, point.Y);
        }

        leave = MathF.Min(leave, far);
        return enter <= leave;
    }
}
