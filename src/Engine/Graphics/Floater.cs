using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>The outline of something that touches the water: foam gathers round it, and the water beside it is lighter.</summary>
public sealed class Floater : Component
{
    private PoseTrack poses;

    /// <summary>Width and depth of an upright box round the object, before its turn.</summary>
    public Vector2 Size { get; set; } = new(4, 4);

    /// <summary>How far the corners are rounded; half the size makes a circle.</summary>
    public float Rounding { get; set; }

    protected internal override void OnEnabled()
    {
        poses.Restart();
        Stage.Current.Add(this);
    }

    protected internal override void OnDisabled() => Stage.Current.Remove(this);

    /// <summary>Notes where it is after a step; true when it moved.</summary>
    internal bool Capture() => poses.Capture(Transform);
}
