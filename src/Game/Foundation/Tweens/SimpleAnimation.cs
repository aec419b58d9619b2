using System.Collections;

/// <summary>
/// A tween that reports its progress from 0 to 1 once per frame on the game clock, and completes at the end of the frame in which it
/// reaches 1. It belongs to the scene in which it was created.
/// </summary>
public sealed partial class SimpleAnimation : Component
{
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
}
