/*
 * Tests a ray against the shape by narrowing one interval along the ray, from enter to leave.
 * Intersects clips it to the height range first, then to the footprint: two slabs for a box, a
 * circle for a cylinder. Each clip can raise enter, storing the normal of the surface crossed
 * there, or lower leave, and fails once nothing remains.
 */
using System.Numerics;

namespace Driftrow.Engine.Physics;

internal partial struct CollisionShape
{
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
        // Rotated like the origin but not translated, so positions along the ray mean the same in
        // local and world space.
        var along = new Vector2((direction.X * AxisX) + (direction.Z * AxisZ), (direction.Z * AxisX) - (direction.X * AxisZ));
        var inside =
            Radius > 0
                ? ClipCylinder(from, along, ref enter, ref leave, ref normal)
                : Clip(from.X, along.X, -HalfX, HalfX, new Vector3(AxisX, 0, AxisZ), ref enter, ref leave, ref normal)
                    && Clip(from.Y, along.Y, -HalfZ, HalfZ, new Vector3(-AxisZ, 0, AxisX), ref enter, ref leave, ref normal);
        distance = enter;
        // A negative enter means that the origin is inside the shape or already past it. The out
        // values count only when this returns true.
        return inside && enter >= 0;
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
        // A parallel ray never crosses the planes, so it leaves the interval unchanged, and
        // dividing would be unsound.
        if (MathF.Abs(along) < 1e-9f)
            return from >= low && from <= high;
        var (near, far) = ((low - from) / along, (high - from) / along);
        if (near > far)
            (near, far) = (far, near);
        // From 5 along -1, the slab 0 to 2 gives 5 and 3, swapped to enter at 3 through the high
        // face. On a tie the earlier normal stays.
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
        // With b as half the linear coefficient, the quadratic formula's factors 2 and 4 cancel
        // out.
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
