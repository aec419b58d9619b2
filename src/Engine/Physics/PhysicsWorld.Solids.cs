using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Physics;

/// <summary>
/// Collision of characters and free bodies with static or kinematic solids. Characters and free bodies don't block each other, so a
/// character can't get trapped.
/// </summary>
internal sealed partial class PhysicsWorld
{
    private const int MostPushes = 6;

    /// <summary>Overlaps up to this depth count as touching, not as penetration.</summary>
    private const float Contact = 0.002f;

    /// <summary>Moves a cylinder horizontally, sliding along the solids that it hits.</summary>
    public void Slide(Collider own, ref CollisionShape shape, Vector3 way, float stepHeight)
    {
        Refresh();
        var strides = 1 + (int)(way.Length() / MathF.Max(shape.Radius * 0.8f, Thinnest));
        for (var i = 0; i < strides; i++)
        {
            var next = shape.MovedBy(way / strides);
            var push = PushOut(own, ref next, stepHeight);
            // In a corner or a narrow gap the shape would jitter or be pushed into a solid, so it stops.
            var isCaught = push != default && (Vector3.Dot(next.Middle - shape.Middle, way) < 0 || IsInSolid(own, next, stepHeight));
            if (isCaught && !IsInSolid(own, shape, stepHeight))
                return;
            shape = next;
        }
    }

    /// <summary>Pushes a shape out of the solids it overlaps, deepest first.</summary>
    /// <returns>The total displacement.</returns>
    public Vector3 PushOut(Collider own, ref CollisionShape shape, float stepHeight)
    {
        Refresh();
        var start = shape.Middle;
        for (var i = 0; i < MostPushes; i++)
        {
            var way = DeepestWayOut(own, shape, stepHeight);
            if (way.LengthSquared() < 1e-10f)
                break;
            shape = shape.MovedBy(new Vector3(way.X, 0, way.Y));
        }

        return shape.Middle - start;
    }

    /// <summary>The highest solid under a position whose top is at most a step above it.</summary>
    public Collider? GroundBelow(Collider own, Vector3 feet, float stepHeight, out float height)
    {
        Refresh();
        Collider? found = null;
        height = float.NegativeInfinity;
        var (x, z) = (SpatialHash.CellOf(feet.X), SpatialHash.CellOf(feet.Z));
        foreach (var slot in grid.Near(new SpatialHash.Range(x, z, x, z)))
        {
            ref readonly var other = ref shapes[slot];
            if (other.Top > feet.Y + stepHeight || other.Top <= height || other.Distance(feet.X, feet.Z) > 0)
                continue;
            if (!Stops(colliders[slot]!, own))
                continue;
            found = colliders[slot];
            height = other.Top;
        }

        return found;
    }

    /// <summary>The static or kinematic solids in an area that collide with a layer.</summary>
    public List<CollisionShape> FindObstacles(Box area, int layer)
    {
        Refresh();
        var found = new List<CollisionShape>();
        for (var slot = 0; slot < used; slot++)
        {
            if (colliders[slot] is not { IsTrigger: false, IsDestroyed: false } collider || !Layers.Collide(collider.Object.Layer, layer))
                continue;
            ref readonly var shape = ref shapes[slot];
            var isNear =
                shape.X + shape.ReachX >= area.Min.X
                && shape.X - shape.ReachX <= area.Max.X
                && shape.Z + shape.ReachZ >= area.Min.Z
                && shape.Z - shape.ReachZ <= area.Max.Z;
            if (isNear && StandsFast(collider.BodyObject))
                found.Add(shape);
        }

        return found;
    }

    private bool IsInSolid(Collider own, in CollisionShape shape, float stepHeight) =>
        DeepestWayOut(own, shape, stepHeight).LengthSquared() > Contact * Contact;

    private Vector2 DeepestWayOut(Collider own, in CollisionShape shape, float stepHeight)
    {
        var deepest = default(Vector2);
        var radius = shape.Radius > 0 ? shape.Radius : MathF.Min(shape.HalfX, shape.HalfZ);
        foreach (var slot in grid.Near(SpatialHash.RangeOf(shape)))
        {
            ref readonly var other = ref shapes[slot];
            if (other.Top <= shape.Bottom + stepHeight || other.Bottom >= shape.Top)
                continue;
            var way = other.Penetration(shape.X, shape.Z, radius);
            if (way.LengthSquared() > deepest.LengthSquared() && Stops(colliders[slot]!, own))
                deepest = way;
        }

        return deepest;
    }

    private static bool Stops(Collider collider, Collider own)
    {
        if (collider.IsTrigger || collider.IsDestroyed || !Layers.Collide(collider.Object.Layer, own.Object.Layer))
            return false;
        var body = collider.BodyObject;
        return StandsFast(body) && (body == null || body != own.BodyObject);
    }

    private static bool StandsFast(SceneObject? body) => body?.Body is null or FreeBody { IsKinematic: true };
}
