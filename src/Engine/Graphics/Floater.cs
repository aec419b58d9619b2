using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>The outline of something that touches the water: foam gathers round it, and the water beside it is lighter.</summary>
public sealed class Floater : Component
{
    private const int StepsToRest = 30;

    private int version = -1;
    private int stillFor;

    /// <summary>Width and depth of the outline before its turn.</summary>
    public Vector2 Size { get; set; } = new(4, 4);

    /// <summary>How far the corners are rounded; half the size makes a circle.</summary>
    public float Rounding { get; set; }

    /// <summary>Where the outline lies after the last step.</summary>
    public Footprint Footprint { get; private set; }

    /// <summary>Whether it has not drifted for a while.</summary>
    public bool IsAtRest => stillFor >= StepsToRest;

    /// <summary>Units along the water from a place to the outline; below 0 inside. Needs no display.</summary>
    public float DistanceTo(Vector3 place) => FindFootprint().DistanceTo(new Vector<float>(place.X), new Vector<float>(place.Z))[0];

    protected internal override void OnEnabled()
    {
        version = -1;
        stillFor = 0;
        RenderScene.Current.Add(this);
    }

    protected internal override void OnDisabled() => RenderScene.Current.Remove(this);

    /// <summary>Notes where it is after a step.</summary>
    internal FloaterChange Capture()
    {
        var outline = version == Transform.Version ? Footprint : FindFootprint();
        version = Transform.Version;
        // Bobbing up and down leaves the outline where it is.
        if (outline == Footprint)
            return ++stillFor == StepsToRest ? FloaterChange.OfRest : FloaterChange.None;
        var wasAtRest = IsAtRest;
        Footprint = outline;
        stillFor = 0;
        return wasAtRest ? FloaterChange.OfRest : FloaterChange.Drifted;
    }

    private Footprint FindFootprint()
    {
        var position = Transform.Position;
        var forward = Transform.Forward;
        var scale = Transform.Scale;
        var heading = new Vector2(forward.X, forward.Z);
        heading = heading.LengthSquared() > 1e-6f ? Vector2.Normalize(heading) : Vector2.UnitY;
        return new Footprint(new Vector2(position.X, position.Z), heading, Size * new Vector2(scale.X, scale.Z) / 2, Rounding * scale.X);
    }
}
