using System.Numerics;
using Driftrow.Engine.Physics;

namespace Driftrow.Engine.Walking;

/// <summary>
/// Moves its object along a path over the <see cref="WalkSurface"/> to a destination. While the agent is stopped or disabled, its object
/// can be moved freely.
/// </summary>
public sealed partial class WalkAgent : Component
{
    private readonly List<Vector3> corners = [];
    private WalkWorld world = null!;
    private int next;
    private int goal;
    private bool isWaiting;
    private WalkGrid? ground;
    private WalkSurface? surface;

    /// <summary>Walking speed in units per second.</summary>
    public float Speed { get; set; } = 3.5f;

    public float Radius { get; set; } = 0.4f;

    /// <summary>The distance from the destination at which the agent stops.</summary>
    public float StoppingDistance { get; set; } = 0.1f;

    /// <summary>Whether the agent rotates to face its direction of travel.</summary>
    public bool Turns { get; set; } = true;

    /// <summary>The actual velocity in units per second.</summary>
    public Vector3 Velocity { get; private set; }

    /// <summary>The most recently set destination.</summary>
    public Vector3 Destination { get; private set; }

    /// <summary>Whether the agent is following a path or waiting for one.</summary>
    public bool IsWalking => isWaiting || next < corners.Count;

    /// <summary>The remaining path length; 0 when stopped. While the path is pending, the straight-line distance.</summary>
    public float RemainingDistance => isWaiting ? OnGround(Destination - Transform.Position).Length() : WayLeft;

    private float WayLeft
    {
        get
        {
            var length = 0f;
            var from = Transform.Position;
            for (var i = next; i < corners.Count; i++)
            {
                length += OnGround(corners[i] - from).Length();
                from = corners[i];
            }

            return length;
        }
    }

    /// <summary>The position that other agents avoid, cached once per frame.</summary>
    internal Vector3 Place { get; private set; }

    /// <summary>Sets the destination. If it is unreachable, the agent goes as close as it can.</summary>
    /// <returns>False when the agent is disabled, or there is no walkable ground near it or near the destination.</returns>
    public bool SetDestination(Vector3 place)
    {
        if (!IsActiveAndEnabled || !float.IsFinite(place.X + place.Y + place.Z))
            return false;
        Destination = place;
        if (OnGround(place - Transform.Position).Length() <= StoppingDistance)
        {
            Stop();
            return true;
        }

        return Plan();
    }

    /// <summary>Stops the agent and teleports it to the walkable ground at or near a position.</summary>
    /// <returns>False when there is no walkable ground nearby; the agent is then not moved.</returns>
    public bool Warp(Vector3 place)
    {
        var (found, cell) = Host.Current.Get<WalkWorld>().Find(place);
        if (found == null)
            return false;
        Stop();
        Transform.Position = Exact(found.Grid!, cell, place);
        return true;
    }

    public void Stop()
    {
        corners.Clear();
        next = 0;
        isWaiting = false;
        Velocity = default;
    }

    protected internal override void OnEnabled()
    {
        world = Host.Current.Get<WalkWorld>();
        world.Agents.Add(this);
        Place = Transform.Position;
        Host.Current.Get<PhysicsWorld>().BeginBody(this);
    }

    protected internal override void OnDisabled()
    {
        Host.Current.Get<PhysicsWorld>().EndBody(this);
        world.Agents.Remove(this);
        Stop();
    }

    private static Vector3 OnGround(Vector3 way) => way with { Y = 0 };

    /// <summary>The position at the cell's height if it is inside the cell, else the centre of the cell.</summary>
    private static Vector3 Exact(WalkGrid grid, int cell, Vector3 place)
    {
        var middle = grid.CenterOf(cell);
        var away = Vector3.Abs(OnGround(place - middle));
        return MathF.Max(away.X, away.Z) <= WalkGrid.CellSize / 2 ? place with { Y = middle.Y } : middle;
    }

    private bool Plan()
    {
        var (found, start) = world.Find(Transform.Position);
        var target = found?.Grid!.Nearest(Destination, WalkWorld.Reach) ?? -1;
        if (found == null || target < 0)
        {
            Stop();
            return false;
        }

        var grid = found.Grid!;
        if (grid.RegionOf(target) != grid.RegionOf(start))
            target = grid.Nearest(Destination, float.MaxValue, grid.RegionOf(start));
        // An agent that follows a target sets its destination every frame; usually only the end of the path changes.
        var isKnown = !isWaiting && next < corners.Count && target == goal && ground == grid;
        surface = found;
        ground = grid;
        goal = target;
        if (isKnown)
            corners[^1] = Exact(grid, goal, Destination);
        else if (grid.IsStraight(start, goal))
            Take([Exact(grid, goal, Destination)]);
        else
            Wait();
        return true;
    }

    private void Wait()
    {
        if (!isWaiting)
            world.Enqueue(this);
        isWaiting = true;
    }

    private void Take(ReadOnlySpan<Vector3> way)
    {
        corners.Clear();
        corners.AddRange(way);
        next = 0;
        isWaiting = false;
    }

    /// <summary>Computes the pending path. Until this is called, the agent keeps following its old path.</summary>
    /// <returns>Whether a search was run.</returns>
    internal bool FindPath()
    {
        if (!isWaiting)
            return false;
        if (surface!.Grid != ground)
        {
            // The grid was rebuilt since the request, so the goal cell may be different now.
            isWaiting = false;
            Plan();
            return false;
        }

        var start = ground!.Nearest(Transform.Position, WalkWorld.Reach, ground.RegionOf(goal));
        if (start < 0)
        {
            Stop();
            return false;
        }

        isWaiting = false;
        next = 0;
        surface!.FindPath(start, goal, corners);
        corners[^1] = Exact(ground, goal, Destination);
        return true;
    }
}
