using System.Numerics;

namespace Driftrow.Engine.Walking;

public sealed partial class WalkAgent
{
    private const float TurnRate = 12;

    /// <summary>Within this distance of a corner, the agent heads for the next one.</summary>
    private const float CornerRadius = 0.15f;

    protected internal override void OnFrame()
    {
        var delta = Clock.Delta;
        if (delta <= 0)
            return;
        CachedPosition = Transform.Position;
        // The grid was rebuilt, so the path must be planned again.
        if (IsWalking && surface!.Grid != plannedGrid)
            PlanPath();
        if (nextCorner < corners.Count)
            Advance(delta);
        else
            Velocity = default;
    }

    private void Advance(float delta)
    {
        var remaining = RemainingPathLength;
        if (remaining <= StoppingDistance)
        {
            Arrive();
            return;
        }

        // Slow down over the last half unit to avoid an abrupt stop.
        var stride = MathF.Min(MathF.Min(Speed, 1 + (remaining * 6)) * delta, remaining);
        while (nextCorner < corners.Count - 1 && Flatten(corners[nextCorner] - CachedPosition).Length() <= MathF.Max(CornerRadius, stride))
            nextCorner++;
        var toCorner = Flatten(corners[nextCorner] - CachedPosition);
        var distance = toCorner.Length();
        var direction = distance > 1e-5f ? toCorner / distance : Transform.Forward;
        var to = CachedPosition + (Steer(direction, remaining) * MathF.Min(stride, distance));
        // Avoiding other agents must not lead into an obstacle or off the edge.
        if (!plannedGrid!.IsWalkable(to))
            to = CachedPosition + (direction * MathF.Min(stride, distance));
        if (isPathPending && plannedGrid.HeightAt(to) == null)
            to = CachedPosition;
        to.Y = plannedGrid.HeightAt(to) ?? CachedPosition.Y;
        Velocity = (to - CachedPosition) / delta;
        Transform.Position = to;
        CachedPosition = to;
        if (FacesMovement)
            RotateTowards(direction, delta);
    }

    private void Arrive()
    {
        // The old path may end while a new one is still pending; keep that request.
        var wasPathPending = isPathPending;
        Stop();
        isPathPending = wasPathPending;
    }

    /// <summary>Steers around other agents, less so near the destination, where another agent may be standing.</summary>
    private Vector3 Steer(Vector3 direction, float remaining)
    {
        var steered = direction + (world.AvoidanceOffset(this, CachedPosition, direction) * MathF.Min(remaining, 1));
        var length = steered.Length();
        return length > 0.1f ? steered / length : direction;
    }

    private void RotateTowards(Vector3 direction, float delta) =>
        Transform.Rotation = Quaternion.Slerp(
            Transform.Rotation,
            Angles.LookRotation(direction, Vector3.UnitY),
            1 - MathF.Exp(-TurnRate * delta)
        );
}
