using System.Numerics;

namespace Driftrow.Engine.Walking;

public sealed partial class WalkAgent
{
    private const float TurnsPerSecond = 12;

    /// <summary>Within this distance of a corner, the agent heads for the next one.</summary>
    private const float CornerReach = 0.15f;

    protected internal override void OnFrame()
    {
        var delta = Clock.Delta;
        if (delta <= 0)
            return;
        Place = Transform.Position;
        // The grid was rebuilt, so the path must be planned again.
        if (IsWalking && surface!.Grid != ground)
            Plan();
        if (next < corners.Count)
            Advance(delta);
        else
            Velocity = default;
    }

    private void Advance(float delta)
    {
        var left = WayLeft;
        if (left <= StoppingDistance)
        {
            Arrive();
            return;
        }

        // Slow down over the last half unit to avoid an abrupt stop.
        var stride = MathF.Min(MathF.Min(Speed, 1 + (left * 6)) * delta, left);
        while (next < corners.Count - 1 && OnGround(corners[next] - Place).Length() <= MathF.Max(CornerReach, stride))
            next++;
        var way = OnGround(corners[next] - Place);
        var distance = way.Length();
        var direction = distance > 1e-5f ? way / distance : Transform.Forward;
        var to = Place + (Bend(direction, left) * MathF.Min(stride, distance));
        // Avoiding other agents must not lead into an obstacle or off the edge.
        if (!ground!.IsWalkable(to))
            to = Place + (direction * MathF.Min(stride, distance));
        if (isWaiting && ground.HeightAt(to) == null)
            to = Place;
        to.Y = ground.HeightAt(to) ?? Place.Y;
        Velocity = (to - Place) / delta;
        Transform.Position = to;
        Place = to;
        if (Turns)
            Turn(direction, delta);
    }

    private void Arrive()
    {
        // The old path may end while a new one is still pending; keep that request.
        var sentOn = isWaiting;
        Stop();
        isWaiting = sentOn;
    }

    /// <summary>Steers around other agents, less so near the destination, where another agent may be standing.</summary>
    private Vector3 Bend(Vector3 direction, float left)
    {
        var bent = direction + (world.StepAside(this, Place, direction) * MathF.Min(left, 1));
        var length = bent.Length();
        return length > 0.1f ? bent / length : direction;
    }

    private void Turn(Vector3 direction, float delta) =>
        Transform.Rotation = Quaternion.Slerp(
            Transform.Rotation,
            Angles.Looking(direction, Vector3.UnitY),
            1 - MathF.Exp(-TurnsPerSecond * delta)
        );
}
