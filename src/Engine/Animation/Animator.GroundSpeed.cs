using System.Numerics;

namespace Driftrow.Engine.Animation;

// The way the model goes over the ground, for clips that follow it.
public sealed partial class Animator
{
    /// <summary>Whoever goes further in one step was put there.</summary>
    private const float LongestStep = 1.5f;

    private Vector3? lastPlace;

    /// <summary>Units a second, for a model that walks on the spot; unset, the real way counts.</summary>
    public float? SimulatedGroundSpeed { get; set; }

    /// <summary>How fast the model goes over the ground, in its own units a second.</summary>
    public float GroundSpeed { get; private set; }

    /// <summary>The way gone in this step, in the model's own units.</summary>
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
        // Smoothed, since agents and colliders may go by fits and starts.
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
