using System.Numerics;

namespace Driftrow.Engine.Walking;

public sealed partial class WalkAgent
{
    private const float TurnsPerSecond = 12;

    /// <summary>So near to a corner it turns to the next one.</summary>
    private const float CornerReach = 0.15f;

    protected internal override void OnFrame()
    {
        var delta = Clock.Delta;
        if (delta <= 0)
            return;
        Place = Transform.Position;
        // The ground was built anew under its feet.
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

        // The last half unit is walked ever slower, so that it does not stop dead.
        var stride = MathF.Min(MathF.Min(Speed, 1 + (left * 6)) * delta, left);
        while (next < corners.Count - 1 && OnGround(corners[next] - Place).Length() <= MathF.Max(CornerReach, stride))
            next++;
        var way = OnGround(corners[next] - Place);
        var distance = way.Length();
        var direction = distance > 1e-5f ? way / distance : Transform.Forward;
        var to = Place + (Bend(direction, left) * MathF.Min(stride, distance));
        // Stepping aside must not lead through a rail or into a house.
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
        // The end of an old way, while the new one is still looked for.
        var sentOn = isWaiting;
        Stop();
        isWaiting = sentOn;
    }

    /// <summary>Gives way to others, but less and less near the destination, where somebody may be standing.</summary>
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
