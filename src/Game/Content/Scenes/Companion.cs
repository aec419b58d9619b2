/*
 * Places its object at an offset from the target and faces it once, then only eases the position
 * after it.
 */
using System.Numerics;

namespace Driftrow.Content.Scenes;

/// <summary>Keeps its object, a camera, at a fixed distance from somebody, softly.</summary>
internal sealed class Companion : Component
{
    private const float Pace = 6;

    public Transform Target { get; set; } = null!;

    public Vector3 Offset { get; set; } = new(0, 15, -10);

    protected override void OnStarted()
    {
        Transform.Position = Target.Position + Offset;
        Transform.LookAt(Target.Position);
    }

    /// <summary>
    /// The exponential keeps the pace independent of frame rate: a 0.1 second frame closes about
    /// 45% of the gap.
    /// </summary>
    protected override void OnLateFrame() =>
        Transform.Position = Vector3.Lerp(Transform.Position, Target.Position + Offset, 1 - MathF.Exp(-Pace * Clock.Delta));
}
