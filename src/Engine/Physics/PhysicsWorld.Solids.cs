using System.Numerics;

namespace Driftrow.Engine.Physics;

/// <summary>What stops a character: solid colliders that stand fast.</summary>
internal sealed partial class PhysicsWorld
{
    private const int MostPushes = 6;

    /// <summary>Moves an upright round shape along the ground as far as the solids let it, sliding along them.</summary>
    /// <returns>The new place.</returns>
    public Vector3 Slide(CharacterMover mover, Vector3 from, Vector3 way, float stepHeight)
    {
        Refresh();
        var shape = mover.Measure(mover.Transform.LocalToWorld);
        var start = shape.Middle;
        var strides = 1 + (int)(way.Length() / MathF.Max(shape.Radius * 0.8f, Thinnest));
        for (var i = 0; i < strides; i++)
        {
            shape = shape.MovedBy(way / strides);
            for (var push = 0; push < MostPushes && PushOut(mover, ref shape, stepHeight); push++) { }
        }

        return from + shape.Middle - start;
    }

    /// <summary>The height of the ground below a place, or null over the void.</summary>
    public float? GroundBelow(CharacterMover mover, Vector3 feet, float stepHeight)
    {
        Refresh();
        float? best = null;
        var cell = new Grid.Range(Grid.CellOf(feet.X), Grid.CellOf(feet.Z), Grid.CellOf(feet.X), Grid.CellOf(feet.Z));
        foreach (var slot in grid.Near(cell))
        {
            ref readonly var other = ref shapes[slot];
            if (other.Top > feet.Y + stepHeight || other.Top <= best || other.Distance(feet.X, feet.Z) > 0) continue;
            if (Stops(colliders[slot]!, mover)) best = other.Top;
        }

        return best;
    }

    /// <summary>Leaves the solid that the shape has entered most deeply.</summary>
    private bool PushOut(CharacterMover mover, ref Shape shape, float stepHeight)
    {
        var deepest = default(Vector2);
        foreach (var slot in grid.Near(Grid.RangeOf(shape)))
        {
            ref readonly var other = ref shapes[slot];
            if (other.Top <= shape.Bottom + stepHeight || other.Bottom >= shape.Top) continue;
            var way = other.WayOut(shape.X, shape.Z, shape.Radius);
            if (way.LengthSquared() > deepest.LengthSquared() && Stops(colliders[slot]!, mover)) deepest = way;
        }

        if (deepest.LengthSquared() < 1e-10f) return false;
        shape = shape.MovedBy(new Vector3(deepest.X, 0, deepest.Y));
        return true;
    }

    /// <summary>Whether a collider stops a character. Other characters and loose things don't: nobody gets locked in.</summary>
    private static bool Stops(Collider collider, CharacterMover mover) =>
        !collider.IsTrigger
        && collider != mover
        && !collider.IsGone
        && Layers.Meet(collider.Object.Layer, mover.Object.Layer)
        && collider.BodyObject?.Body is null or FreeBody { IsKinematic: true }
        && collider.BodyObject != mover.Object;
}
