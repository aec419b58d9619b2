using System.Numerics;

namespace Driftrow.Engine.Physics;

internal partial struct CollisionShape
{
    public readonly CollisionShape MovedBy(Vector3 way)
    {
        var moved = this;
        moved.X += way.X;
        moved.Z += way.Z;
        moved.Bottom += way.Y;
        moved.Top += way.Y;
        return moved;
    }

    /// <summary>Returns the shape with its bounds extended over the movement that brought it here.</summary>
    public readonly CollisionShape Along(Vector3 way)
    {
        var stretched = MovedBy(way / -2);
        stretched.ReachX += MathF.Abs(way.X) / 2;
        stretched.ReachZ += MathF.Abs(way.Z) / 2;
        return stretched;
    }

    public readonly bool Overlaps(in CollisionShape other)
    {
        if (Bottom > other.Top || other.Bottom > Top)
            return false;
        var (dx, dz) = (MathF.Abs(X - other.X), MathF.Abs(Z - other.Z));
        if (dx > ReachX + other.ReachX || dz > ReachZ + other.ReachZ)
            return false;
        if (Radius > 0)
            return other.Distance(X, Z) <= Radius;
        if (other.Radius > 0)
            return Distance(other.X, other.Z) <= other.Radius;
        return !IsParted(other) && !other.IsParted(this);
    }

    /// <summary>The distance from a ground point to the footprint; 0 inside.</summary>
    public readonly float Distance(float x, float z)
    {
        var own = ToLocal(x, z);
        if (Radius > 0)
            return MathF.Max(own.Length() - Radius, 0);
        var outX = MathF.Max(MathF.Abs(own.X) - HalfX, 0);
        var outZ = MathF.Max(MathF.Abs(own.Y) - HalfZ, 0);
        return MathF.Sqrt((outX * outX) + (outZ * outZ));
    }

    /// <summary>The shortest horizontal displacement that moves a circle out of the footprint; zero when they don't overlap.</summary>
    public readonly Vector2 Penetration(float x, float z, float radius)
    {
        var own = ToLocal(x, z);
        if (Radius > 0)
            return Outwards(own, Radius + radius);
        var edge = Vector2.Clamp(own, new Vector2(-HalfX, -HalfZ), new Vector2(HalfX, HalfZ));
        if (own != edge)
            return ToWorld(Outwards(own - edge, radius));
        var deepX = HalfX - MathF.Abs(own.X) + radius;
        var deepZ = HalfZ - MathF.Abs(own.Y) + radius;
        return ToWorld(deepX < deepZ ? new Vector2(MathF.CopySign(deepX, own.X), 0) : new Vector2(0, MathF.CopySign(deepZ, own.Y)));
    }

    /// <summary>The displacement that moves a point radially out to a distance from the origin; zero if it is that far already.</summary>
    private static Vector2 Outwards(Vector2 point, float distance)
    {
        var length = point.Length();
        if (length >= distance)
            return default;
        return length > 1e-6f ? point * ((distance - length) / length) : new Vector2(distance, 0);
    }

    /// <summary>Whether one of this box's axes separates it from another box.</summary>
    private readonly bool IsParted(in CollisionShape other)
    {
        var between = ToLocal(other.X, other.Z);
        var turnX = MathF.Abs((AxisX * other.AxisX) + (AxisZ * other.AxisZ));
        var turnZ = MathF.Abs((AxisX * other.AxisZ) - (AxisZ * other.AxisX));
        return MathF.Abs(between.X) > HalfX + (turnX * other.HalfX) + (turnZ * other.HalfZ)
            || MathF.Abs(between.Y) > HalfZ + (turnZ * other.HalfX) + (turnX * other.HalfZ);
    }
}
