using System.Numerics;
using Driftrow.Engine.Physics;

namespace Driftrow.Engine.Walking;

/// <summary>
/// Walks its object over the <see cref="WalkSurface"/> to where it is sent. While it stands, or is switched off, its
/// object can be moved freely.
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

    /// <summary>Units a second.</summary>
    public float Speed { get; set; } = 3.5f;

    public float Radius { get; set; } = 0.4f;

    /// <summary>How near it comes to its destination.</summary>
    public float StoppingDistance { get; set; } = 0.1f;

    /// <summary>Whether it turns to where it walks.</summary>
    public bool Turns { get; set; } = true;

    /// <summary>How it really moves, in units a second.</summary>
    public Vector3 Velocity { get; private set; }

    /// <summary>The place it was last sent to.</summary>
    public Vector3 Destination { get; private set; }

    /// <summary>Whether it is on its way, or about to set out.</summary>
    public bool IsWalking => isWaiting || next < corners.Count;

    /// <summary>What is left of the way; 0 when it stands. Until its way is found, as the crow flies.</summary>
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

    /// <summary>Its position as the others see it, read once a frame.</summary>
    internal Vector3 Place { get; private set; }

    /// <summary>Sends it somewhere. When no way leads there it goes as near as it can.</summary>
    /// <returns>False when it is refused: the agent is off, or there is no ground near it or near the place.</returns>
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

    /// <summary>Puts it on the ground at or near a place, where it stands.</summary>
    /// <returns>False when there is no ground near; it stays where it was.</returns>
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

    /// <summary>The place itself when it lies in the cell, else the middle of the cell.</summary>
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
        // Following someone asks again in every frame: mostly only the last bit of the way changes.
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

    /// <summary>Looks for the way it waits for; until then it goes on as it was going.</summary>
    /// <returns>Whether there was anything to look for.</returns>
    internal bool FindPath()
    {
        if (!isWaiting)
            return false;
        if (surface!.Grid != ground)
        {
            // The ground was built anew since it asked; on the new one its goal may lie elsewhere.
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
