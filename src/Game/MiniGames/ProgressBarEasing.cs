internal static class ProgressBarEasing
{
    private const float Seconds = 0.3f;

    /// <summary>Moves a bar to a value; every frame closes the remaining gap by the tween's eased progress.</summary>
    public static void EaseTo(this ProgressBar bar, float value) =>
        SimpleAnimation.Animate(
            Seconds,
            0,
            SimpleAnimation.TimeStep.SMOOTH,
            progress => bar.Value = float.Lerp(bar.Value, value, progress)
        );
}
