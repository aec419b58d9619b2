using System.Numerics;
using Driftrow.Engine.Physics;

namespace Driftrow.Engine.Walking;

/// <summary>
/// Moves its object along a path over the <see cref="WalkSurface"/> to a destination. While the agent is stopped or disabled, its object
/// can be moved freely.
/// </summary>
public sealed class WalkAgent : Component
{
    private const float TurnRate = 12;

    /// <summary>Within this distance of a corner, the agent heads for the next one.</summary>
    private const float CornerRadius = 0.15f;

    private readonly List<Vector3> corners = [];
    private WalkWorld world = null!;
    private int nextCorner;
    private int goalCell;
    private bool isPathPending;
    private WalkGrid? plannedGrid;
    private WalkSurface? surface;

    /// <summary>Walking speed in units per second.</summary>
    public float Speed { get; set; } = 3.5f;

    public float Radius { get; set; } = 0.4f;

    /// <summary>The distance from the destination at which the agent stops.</summary>
    public float StoppingDistance { get; set; } = 0.1f;

    /// <summary>Whether the agent rotates to face its direction of travel.</summary>
    public bool FacesMovement { get; set; } = true;

    /// <summary>The actual velocity in units per second.</summary>
    public Vector3 Velocity { get; private set; }

    /// <summary>The most recently set destination.</summary>
    public Vector3 Destination { get; private set; }

    /// <summary>Whether the agent is following a path or waiting for one.</summary>
    public bool IsWalking => isPathPending || nextCorner < corners.Count;

    /// <summary>The remaining path length; 0 when stopped. While the path is pending, the straight-line distance.</summary>
    public float RemainingDistance => isPathPending ? Flatten(Destination - Transform.Position).Length() : RemainingPathLength;

    /// <summary>The position that other agents avoid, cached once per frame.</summary>
    internal Vector3 CachedPosition { get; private set; }

    private float RemainingPathLength
    {
        get
        {
            var length = 0f;
            var from = Transform.Position;
            for (var i = nextCorner; i < corners.Count; i++)
            {
                length += Flatten(corners[i] - from).Length();
                from = corners[i];
            }

            return length;
        }
    }

    /// <summary>Sets the destination. If it is unreachable, the agent goes as close as it can.</summary>
    /// <returns>False when the agent is disabled, or there is no walkable ground near it or near the destination.</returns>
    public bool SetDestination(Vector3 position)
    {
        if (!IsActiveAndEnabled || !float.IsFinite(position.X + position.Y + position.Z))
            return false;
        Destination = position;
        if (Flatten(position - Transform.Position).Length() <= StoppingDistance)
        {
            Stop();
            return true;
        }

        return PlanPath();
    }

    /// <summary>Stops the agent and teleports it to the walkable ground at or near a position.</summary>
    /// <returns>False when there is no walkable ground nearby; the agent is then not moved.</returns>
    public bool Warp(Vector3 position)
    {
        var (found, cell) = Host.Current.Get<WalkWorld>().Find(position);
        if (found == null)
            return false;
        Stop();
        Transform.Position = PointInCell(found.Grid!, cell, position);
        return true;
    }

    public void Stop()
    {
        corners.Clear();
        nextCorner = 0;
        isPathPending = false;
        Velocity = default;
    }

    /// <summary>Computes the pending path. Until this is called, the agent keeps following its old path.</summary>
    /// <returns>Whether a search was run.</returns>
    internal bool FindPath()
    {
        if (!isPathPending)
            return false;
        if (surface!.Grid != plannedGrid)
        {
            // The grid was rebuilt since the request, so the goal cell may be different now.
            isPathPending = false;
            PlanPath();
            return false;
        }

        var start = plannedGrid!.Nearest(Transform.Position, WalkWorld.SnapDistance, plannedGrid.RegionOf(goalCell));
        if (start < 0)
        {
            Stop();
            return false;
        }

        isPathPending = false;
        nextCorner = 0;
        surface!.FindPath(start, goalCell, corners);
        corners[^1] = PointInCell(plannedGrid, goalCell, Destination);
        return true;
    }

    protected internal override void OnEnabled()
    {
        world = Host.Current.Get<WalkWorld>();
        world.Agents.Add(this);
        CachedPosition = Transform.Position;
        Host.Current.Get<PhysicsWorld>().BeginBody(this);
    }

    protected internal override void OnDisabled()
    {
        Host.Current.Get<PhysicsWorld>().EndBody(this);
        world.Agents.Remove(this);
        Stop();
    }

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

    private bool PlanPath()
    {
        var (found, start) = world.Find(Transform.Position);
        var target = found?.Grid!.Nearest(Destination, WalkWorld.SnapDistance) ?? -1;
        if (found == null || target < 0)
        {
            Stop();
            return false;
        }

        var grid = found.Grid!;
        if (grid.RegionOf(target) != grid.RegionOf(start))
            target = grid.Nearest(Destination, float.MaxValue, grid.RegionOf(start));
        // An agent that follows a target sets its destination every frame; usually only the end of the path changes.
        var isSamePath = !isPathPending && nextCorner < corners.Count && target == goalCell && plannedGrid == grid;
        surface = found;
        plannedGrid = grid;
        goalCell = target;
        if (isSamePath)
            corners[^1] = PointInCell(grid, goalCell, Destination);
        else if (grid.HasStraightPath(start, goalCell))
            SetPath([PointInCell(grid, goalCell, Destination)]);
        else
            RequestPath();
        return true;
    }

    private void RequestPath()
    {
        if (!isPathPending)
            world.Enqueue(this);
        isPathPending = true;
    }

    private void SetPath(ReadOnlySpan<Vector3> path)
    {
        corners.Clear();
        corners.AddRange(path);
        nextCorner = 0;
        isPathPending = false;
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

    /// <summary>The position at the cell's height if it is inside the cell, else the centre of the cell.</summary>
    private static Vector3 PointInCell(WalkGrid grid, int cell, Vector3 position)
    {
        var center = grid.CenterOf(cell);
        var away = Vector3.Abs(Flatten(position - center));
        return MathF.Max(away.X, away.Z) <= WalkGrid.CellSize / 2 ? position with { Y = center.Y } : center;
    }

    private static Vector3 Flatten(Vector3 vector) => vector with { Y = 0 };
}
