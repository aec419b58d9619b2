using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Physics;

// Collision of characters and free bodies with static or kinematic solids. Characters and free bodies don't block each other, so a
// character can't get trapped.
internal sealed partial class PhysicsWorld
{
    private const int MaxPushIterations = 6;

    /// <summary>Overlaps up to this depth count as touching, not as penetration.</summary>
    private const float PenetrationTolerance = 0.002f;

    /// <summary>Moves a cylinder horizontally, sliding along the solids that it hits.</summary>
    public void Slide(Collider own, ref CollisionShape shape, Vector3 displacement, float stepHeight)
    {
        Refresh();
        var substeps = 1 + (int)(displacement.Length() / MathF.Max(shape.Radius * 0.8f, MinSweepStep));
        for (var i = 0; i < substeps; i++)
        {
            var next = shape.MovedBy(displacement / substeps);
            var push = PushOut(own, ref next, stepHeight);
            // In a corner or a narrow gap the shape would jitter or be pushed into a solid, so it stops.
            var isWedged =
                push != default && (Vector3.Dot(next.Center - shape.Center, displacement) < 0 || IsInSolid(own, next, stepHeight));
            if (isWedged && !IsInSolid(own, shape, stepHeight))
                return;
            shape = next;
        }
    }

    /// <summary>Pushes a shape out of the solids it overlaps, deepest first.</summary>
    /// <returns>The total displacement.</returns>
    public Vector3 PushOut(Collider own, ref CollisionShape shape, float stepHeight)
    {
        Refresh();
        var start = shape.Center;
        for (var i = 0; i < MaxPushIterations; i++)
        {
            var displacement = DeepestPenetration(own, shape, stepHeight);
            if (displacement.LengthSquared() < 1e-10f)
                break;
            shape = shape.MovedBy(new Vector3(displacement.X, 0, displacement.Y));
        }

        return shape.Center - start;
    }

    /// <summary>The highest solid under a position whose top is at most a step above it.</summary>
    public Collider? GroundBelow(Collider own, Vector3 feet, float stepHeight, out float height)
    {
        Refresh();
        Collider? found = null;
        height = float.NegativeInfinity;
        var (x, z) = (SpatialHash.CellOf(feet.X), SpatialHash.CellOf(feet.Z));
        foreach (var slot in grid.Query(new SpatialHash.Range(x, z, x, z)))
        {
            ref readonly var other = ref shapes[slot];
            if (other.Top > feet.Y + stepHeight || other.Top <= height || other.Distance(feet.X, feet.Z) > 0)
                continue;
            if (!Blocks(colliders[slot]!, own))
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
        for (var slot = 0; slot < slotCount; slot++)
        {
            if (colliders[slot] is not { IsTrigger: false, IsDestroyed: false } collider || !Layers.Collide(collider.Object.Layer, layer))
                continue;
            ref readonly var shape = ref shapes[slot];
            var isNear =
                shape.X + shape.ExtentX >= area.Min.X
                && shape.X - shape.ExtentX <= area.Max.X
                && shape.Z + shape.ExtentZ >= area.Min.Z
                && shape.Z - shape.ExtentZ <= area.Max.Z;
            if (isNear && IsStaticOrKinematic(collider.BodyObject))
                found.Add(shape);
        }

        return found;
    }

    private bool IsInSolid(Collider own, in CollisionShape shape, float stepHeight) =>
        DeepestPenetration(own, shape, stepHeight).LengthSquared() > PenetrationTolerance * PenetrationTolerance;

    private Vector2 DeepestPenetration(Collider own, in CollisionShape shape, float stepHeight)
    {
        var deepest = default(Vector2);
        var radius = shape.Radius > 0 ? shape.Radius : MathF.Min(shape.HalfX, shape.HalfZ);
        foreach (var slot in grid.Query(SpatialHash.RangeOf(shape)))
        {
            ref readonly var other = ref shapes[slot];
            if (other.Top <= shape.Bottom + stepHeight || other.Bottom >= shape.Top)
                continue;
            var displacement = other.Penetration(shape.X, shape.Z, radius);
            if (displacement.LengthSquared() > deepest.LengthSquared() && Blocks(colliders[slot]!, own))
                deepest = displacement;
        }

        return deepest;
    }

    private static bool Blocks(Collider collider, Collider own)
    {
        if (collider.IsTrigger || collider.IsDestroyed || !Layers.Collide(collider.Object.Layer, own.Object.Layer))
            return false;
        var body = collider.BodyObject;
        return IsStaticOrKinematic(body) && (body == null || body != own.BodyObject);
    }

    private static bool IsStaticOrKinematic(SceneObject? body) => body?.Body is null or FreeBody { IsKinematic: true };
}
