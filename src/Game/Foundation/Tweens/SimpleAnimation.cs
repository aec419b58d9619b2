using System.Collections;

/// <summary>
/// A tween that reports its progress from 0 to 1 once per frame on the game clock, and completes at the end of the frame in which it
/// reaches 1. It belongs to the scene in which it was created. The tweens of a transform start at its current pose, and stop when
/// it is destroyed.
/// </summary>
public sealed class SimpleAnimation : Component
{
    private const float DefaultHeight = 1.5f;

    public float time;
    public float delay;
    public bool stop;
    public TimeStep timeStep;
    public Action<float>? onFrame;
    public Action? onComplete;

    private double startTime;
    private float progress;

    public enum TimeStep
    {
        LINEAR = 0,
        SMOOTH = 1,
    }

    /// <param name="time">Seconds of game time; 0 finishes in the first step.</param>
    /// <param name="delay">Seconds of real time before the first step.</param>
    /// <param name="timeStep">How the progress is eased.</param>
    /// <param name="onFrame">Called with the eased progress in every step.</param>
    /// <param name="onComplete">Runs once at the end, unless the tween was stopped.</param>
    public static SimpleAnimation Animate(
        float time,
        float delay,
        TimeStep timeStep,
        Action<float>? onFrame = null,
        Action? onComplete = null
    ) =>
        new SceneObject("Animation").Add<SimpleAnimation>(tween =>
        {
            tween.time = time;
            tween.delay = delay;
            tween.timeStep = timeStep;
            tween.onFrame = onFrame;
            tween.onComplete = onComplete;
        });

    public static SimpleAnimation AnimateLinear(float time, float delay, Action<float>? onFrame = null, Action? onComplete = null) =>
        Animate(time, delay, TimeStep.LINEAR, onFrame, onComplete);

    public static SimpleAnimation AnimateLinear(float time, Action<float>? onFrame = null, Action? onComplete = null) =>
        AnimateLinear(time, 0, onFrame, onComplete);

    public static SimpleAnimation AnimatePosition(
        float time,
        Transform t,
        Vector3 to,
        Action? onComplete = null,
        TimeStep timeStep = TimeStep.LINEAR
    ) => Move(time, t, Arc(t, () => to, 0), onComplete, timeStep);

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

    /// <summary>Stops the tween at its next step, without calling <see cref="onComplete"/>.</summary>
    public void Stop() => stop = true;

    protected override void OnStarted() => startTime = Clock.Realtime + delay;

    protected override void OnFrame()
    {
        if (progress >= 1 || Clock.Realtime < startTime)
            return;
        if (!stop)
            progress = time <= 0 ? 1 : Math.Clamp(progress + (Clock.Delta / time), 0, 1);
        if (stop || !Guard.Run(static self => self.onFrame?.Invoke(self.Eased()), this, this))
            Scenes.Destroy(Object);
        else if (progress >= 1)
            StartRoutine(Complete());
    }

    private float Eased() => timeStep == TimeStep.SMOOTH ? progress * progress * (3 - (2 * progress)) : progress;

    private IEnumerator Complete()
    {
        yield return Wait.EndOfFrame;
        Scenes.Destroy(Object);
        if (!stop)
            onComplete?.Invoke();
    }

    private static SimpleAnimation Move(float time, Transform t, Action<float> step, Action? onComplete, TimeStep timeStep)
    {
        var tween = Animate(time, 0, timeStep, null, onComplete);
        tween.onFrame = progress =>
        {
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
        var start = t.Position;
        return progress => t.Position = Vector3.Lerp(start, to(), progress) + (Vector3.UnitY * (MathF.Sin(MathF.PI * progress) * height));
    }

    private static Action<float> RotateTo(Transform t, Func<Quaternion> to)
    {
        var start = t.Rotation;
        return progress => t.Rotation = Quaternion.Slerp(start, to(), progress);
    }

    private static Func<Vector3> PositionOf(Transform target) => TrackValue(target, static t => t.Position);

    /// <summary>Returns a getter for a target's current value, which keeps the last value after the target is destroyed.</summary>
    private static Func<TValue> TrackValue<TValue>(Transform target, Func<Transform, TValue> read)
    {
        var last = read(target);
        return () => target.IsAlive() ? last = read(target) : last;
    }
}
