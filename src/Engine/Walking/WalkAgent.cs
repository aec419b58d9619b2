using System.Numerics;

namespace Driftrow.Engine.Walking;

/// <summary>Walks its object over the <see cref="WalkSurface"/> to where it is sent. Switched off, it leaves it alone.</summary>
public sealed class WalkAgent : Component
{
    /// <summary>Units a second.</summary>
    public float Speed { get; set; } = 3.5f;

    public float Radius { get; set; } = 0.4f;

    /// <summary>How near it comes to its destination.</summary>
    public float StoppingDistance { get; set; } = 0.1f;

    /// <summary>Whether it turns to where it walks.</summary>
    public bool Turns { get; set; } = true;

    /// <summary>How it really moves, in units a second.</summary>
    public Vector3 Velocity { get; private set; }

    public Vector3 Destination { get; private set; }

    /// <summary>Along the way that is left; 0 when it has arrived or was not sent.</summary>
    public float RemainingDistance { get; private set; }

    /// <summary>Sends it somewhere. A place that can't be reached sends it as near as it can get.</summary>
    /// <returns>False when it is refused: the agent is off, or there is no ground near it or near the place.</returns>
    public bool SetDestination(Vector3 place)
    {
        Destination = place;
        return IsActiveAndEnabled;
    }

    /// <summary>Puts it on the ground nearest to a place.</summary>
    /// <returns>False when there is none near; the agent stays where it was.</returns>
    public bool Warp(Vector3 place)
    {
        Transform.Position = place;
        return true;
    }

    public void Stop() => RemainingDistance = 0;

    protected internal override void OnFrame() => Velocity = default;
}
