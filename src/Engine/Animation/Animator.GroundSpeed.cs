using System.Numerics;

namespace Driftrow.Engine.Animation;

// Measures the model's horizontal movement, for clips that are driven by distance.
public sealed partial class Animator
{
    /// <summary>A longer move within one step counts as a teleport.</summary>
    private const float TeleportDistance = 1.5f;

    private Vector3? lastPosition;

    /// <summary>Overrides the ground speed for a model that walks on the spot; null measures the actual movement.</summary>
    public float? SimulatedGroundSpeed { get; set; }

    /// <summary>The model's horizontal speed, in model units per second.</summary>
    public float GroundSpeed { get; private set; }

    /// <summary>The horizontal distance moved in this step, in model units.</summary>
    internal float GroundDistance { get; private set; }

    private void ResetGroundSpeed()
    {
        lastPosition = null;
        GroundSpeed = SimulatedGroundSpeed ?? 0;
    }

    private void MeasureGroundSpeed(float seconds)
    {
        if (seconds <= 0)
        {
            GroundDistance = 0;
            return;
        }

        GroundDistance = SimulatedGroundSpeed * seconds ?? MeasureDistanceMoved();
        // Smoothed, since agents and colliders may move unevenly.
        GroundSpeed += ((GroundDistance / seconds) - GroundSpeed) * 0.4f;
    }

    private float MeasureDistanceMoved()
    {
        var position = Transform.Position;
        var displacement = position - (lastPosition ?? position);
        lastPosition = position;
        var scale = MathF.Max(Transform.Scale.Y, 0.01f);
        var length = new Vector2(displacement.X, displacement.Z).Length();
        return length > TeleportDistance ? 0 : length / scale;
    }
}
