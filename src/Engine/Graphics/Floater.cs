using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>Marks an object that touches the water. The water is drawn lighter and with foam around its outline.</summary>
public sealed class Floater : Component
{
    private const int StepsToRest = 30;

    private int version = -1;
    private int stillSteps;

    /// <summary>The outline's width and depth in local space.</summary>
    public Vector2 Size { get; set; } = new(4, 4);

    /// <summary>The outline's corner radius; half the size makes a circle.</summary>
    public float CornerRadius { get; set; }

    /// <summary>The outline in world space after the last step.</summary>
    public Footprint Footprint { get; private set; }

    /// <summary>Whether the outline has not moved for a while.</summary>
    public bool IsAtRest => stillSteps >= StepsToRest;

    /// <summary>Returns the horizontal distance from a position to the outline; negative inside. Works without a graphics device.</summary>
    public float DistanceTo(Vector3 position) =>
        ComputeFootprint().DistanceTo(new Vector<float>(position.X), new Vector<float>(position.Z))[0];

    protected internal override void OnEnabled()
    {
        version = -1;
        stillSteps = 0;
        RenderScene.Current.Add(this);
    }

    protected internal override void OnDisabled() => RenderScene.Current.Remove(this);

    /// <summary>Updates the footprint after a step and returns how it changed.</summary>
    internal FloaterChange Capture()
    {
        var outline = version == Transform.Version ? Footprint : ComputeFootprint();
        version = Transform.Version;
        // Bobbing up and down leaves the outline where it is.
        if (outline == Footprint)
            return ++stillSteps == StepsToRest ? FloaterChange.RestChanged : FloaterChange.None;
        var wasAtRest = IsAtRest;
        Footprint = outline;
        stillSteps = 0;
        return wasAtRest ? FloaterChange.RestChanged : FloaterChange.Moved;
    }

    private Footprint ComputeFootprint()
    {
        var position = Transform.Position;
        var forward = Transform.Forward;
        var scale = Transform.Scale;
        var heading = new Vector2(forward.X, forward.Z);
        heading = heading.LengthSquared() > 1e-6f ? Vector2.Normalize(heading) : Vector2.UnitY;
        return new Footprint(
            new Vector2(position.X, position.Z),
            heading,
            Size * new Vector2(scale.X, scale.Z) / 2,
            CornerRadius * scale.X
        );
    }
}
