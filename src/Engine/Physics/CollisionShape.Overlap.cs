using System.Numerics;

namespace Driftrow.Engine.Physics;

internal partial struct CollisionShape
{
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

    /// <summary>The displacement that moves a point radially out to a distance from the origin; zero if it is that far already.</summary>
    private static Vector2 RadialPush(Vector2 point, float distance)
    {
        var length = point.Length();
        if (length >= distance)
            return default;
        return length > 1e-6f ? point * ((distance - length) / length) : new Vector2(distance, 0);
    }

    /// <summary>Whether one of this box's axes separates it from another box.</summary>
    private readonly bool HasSeparatingAxis(in CollisionShape other)
    {
        var between = ToLocal(other.X, other.Z);
        var cos = MathF.Abs((AxisX * other.AxisX) + (AxisZ * other.AxisZ));
        var sin = MathF.Abs((AxisX * other.AxisZ) - (AxisZ * other.AxisX));
        return MathF.Abs(between.X) > HalfX + (cos * other.HalfX) + (sin * other.HalfZ)
            || MathF.Abs(between.Y) > HalfZ + (sin * other.HalfX) + (cos * other.HalfZ);
    }
}
