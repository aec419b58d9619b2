/// <summary>Tweens that move a transform from its current pose. They stop when the transform is destroyed.</summary>
public sealed partial class SimpleAnimation
{
    /// <summary>
    /// Used by the height curve tweens when the caller gives no height.
    /// </summary>
    private const float DefaultHeight = 1.5f;

    /// <summary>
    /// The end point is fixed when the tween is created. A height of 0 flattens the arc into a
    /// straight line.
    /// </summary>
    public static SimpleAnimation AnimatePosition(
        float time,
        Transform t,
        Vector3 to,
        Action? onComplete = null,
        TimeStep timeStep = TimeStep.LINEAR
    ) => Move(time, t, Arc(t, () => to, 0), onComplete, timeStep);

    /// <summary>
    /// The target is read again in each step, so the tween ends where the target is by then, even
    /// if it moves on the way.
    /// </summary>
    public static SimpleAnimation AnimatePosition(
        float time,
        Transform t,
        Transform to,
        Action? onComplete = null,
        TimeStep timeStep = TimeStep.LINEAR
    ) => Move(time, t, Arc(t, PositionOf(to), 0), onComplete, timeStep);

    public static SimpleAnimation AnimateRotation(
        float time,
        Transform t,
        Quaternion to,
        Action? onComplete = null,
        TimeStep timeStep = TimeStep.LINEAR
    ) => Move(time, t, RotateTo(t, () => to), onComplete, timeStep);

    /// <summary>
    /// Follows the target's rotation as it changes, unlike the overload that takes a fixed
    /// rotation.
    /// </summary>
    public static SimpleAnimation AnimateRotation(
        float time,
        Transform t,
        Transform to,
        Action? onComplete = null,
        TimeStep timeStep = TimeStep.LINEAR
    ) => Move(time, t, RotateTo(t, TrackValue(to, static target => target.Rotation)), onComplete, timeStep);

    public static SimpleAnimation AnimatePositionRotation(
        float time,
        Transform t,
        Vector3 toPos,
        Quaternion toRot,
        Action? onComplete = null,
        TimeStep timeStep = TimeStep.LINEAR
    ) => AnimatePositionRotationHeightCurve(time, t, toPos, toRot, 0, onComplete, timeStep);

    public static SimpleAnimation AnimatePositionRotation(
        float time,
        Transform t,
        Transform toPos,
        Quaternion toRot,
        Action? onComplete = null,
        TimeStep timeStep = TimeStep.LINEAR
    ) => AnimatePositionRotationHeightCurve(time, t, toPos, toRot, 0, onComplete, timeStep);

    public static SimpleAnimation AnimatePositionHeightCurve(
        float time,
        Transform t,
        Vector3 to,
        float height = DefaultHeight,
        Action? onComplete = null,
        TimeStep timeStep = TimeStep.LINEAR
    ) => Move(time, t, Arc(t, () => to, height), onComplete, timeStep);

    public static SimpleAnimation AnimatePositionHeightCurve(
        float time,
        Transform t,
        Transform to,
        float height = DefaultHeight,
        Action? onComplete = null,
        TimeStep timeStep = TimeStep.LINEAR
    ) => Move(time, t, Arc(t, PositionOf(to), height), onComplete, timeStep);

    /// <summary>
    /// Only the position follows its target; the rotation is a fixed value. Adding the two
    /// delegates makes one step that sets the position and then the rotation.
    /// </summary>
    public static SimpleAnimation AnimatePositionRotationHeightCurve(
        float time,
        Transform t,
        Transform toPos,
        Quaternion toRot,
        float height = DefaultHeight,
        Action? onComplete = null,
        TimeStep timeStep = TimeStep.LINEAR
    ) => Move(time, t, Arc(t, PositionOf(toPos), height) + RotateTo(t, () => toRot), onComplete, timeStep);

    public static SimpleAnimation AnimatePositionRotationHeightCurve(
        float time,
        Transform t,
        Vector3 toPos,
        Quaternion toRot,
        float height = DefaultHeight,
        Action? onComplete = null,
        TimeStep timeStep = TimeStep.LINEAR
    ) => Move(time, t, Arc(t, () => toPos, height) + RotateTo(t, () => toRot), onComplete, timeStep);

    private static SimpleAnimation Move(float time, Transform t, Action<float> step, Action? onComplete, TimeStep timeStep)
    {
        // Created without a frame callback, because the callback has to refer to the tween in
        // order to stop it.
        var tween = Animate(time, 0, timeStep, null, onComplete);
        tween.onFrame = progress =>
        {
            // Once the transform is destroyed, nothing more is written to it. Stopping also means
            // that onComplete does not run.
            if (t.IsAlive())
                step(progress);
            else
                tween.Stop();
        };
        return tween;
    }

    /// <summary>Moves along a straight line plus a vertical arc that peaks at the given height halfway.</summary>
    private static Action<float> Arc(Transform t, Func<Vector3> to, float height)
    {
        // Read when the tween is created, not at its first step, so later moves by other code do
        // not shift the starting point.
        var start = t.Position;
        // The sine is 0 at the start, 1 halfway and practically 0 at the end, so the height does
        // not alter the end points. From (0, 0, 0) to (4, 0, 0) with height 1.5, progress 0.5
        // gives (2, 1.5, 0).
        return progress => t.Position = Vector3.Lerp(start, to(), progress) + (Vector3.UnitY * (MathF.Sin(MathF.PI * progress) * height));
    }

    private static Action<float> RotateTo(Transform t, Func<Quaternion> to)
    {
        // Kept from creation, since each step blends from this rotation and not from the one set
        // in the previous step.
        var start = t.Rotation;
        return progress => t.Rotation = Quaternion.Slerp(start, to(), progress);
    }

    private static Func<Vector3> PositionOf(Transform target) => TrackValue(target, static t => t.Position);

    /// <summary>Returns a getter for a target's current value, which keeps the last value after the target is destroyed.</summary>
    private static Func<TValue> TrackValue<TValue>(Transform target, Func<Transform, TValue> read)
    {
        // Read at once, so that there is a value to return even if the target is destroyed before
        // the first step. The target must therefore exist when the tween is created.
        var last = read(target);
        return () => target.IsAlive() ? last = read(target) : last;
    }
}
