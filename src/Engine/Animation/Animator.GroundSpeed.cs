using System.Numerics;

namespace Driftrow.Engine.Animation;

// Measures the model's horizontal movement, for clips that are driven by distance.
public sealed partial class Animator
{
    /// <summary>A longer move within one step counts as a teleport.</summary>
    private const float LongestStep = 1.5f;

    private Vector3? lastPlace;

    /// <summary>Overrides the ground speed for a model that walks on the spot; null measures the actual movement.</summary>
    public float? SimulatedGroundSpeed { get; set; }

    /// <summary>The model's horizontal speed, in model units per second.</summary>
    public float GroundSpeed { get; private set; }

    /// <summary>The horizontal distance moved in this step, in model units.</summary>
    internal float GroundDistance { get; private set; }

    private void ForgetGround()
    {
        lastPlace = null;
        GroundSpeed = SimulatedGroundSpeed ?? 0;
    }

    private void MeasureGround(float seconds)
    {
        if (seconds <= 0)
        {
            GroundDistance = 0;
            return;
        }

        GroundDistance = SimulatedGroundSpeed * seconds ?? WayGone();
        // Smoothed, since agents and colliders may move unevenly.
        GroundSpeed += ((GroundDistance / seconds) - GroundSpeed) * 0.4f;
    }

    private float WayGone()
    {
        var place = Transform.Position;
        var way = place - (lastPlace ?? place);
        lastPlace = place;
        var size = MathF.Max(Transform.Scale.Y, 0.01f);
        var length = new Vector2(way.X, way.Z).Length();
        return length > LongestStep ? 0 : length / size;
    }
}
