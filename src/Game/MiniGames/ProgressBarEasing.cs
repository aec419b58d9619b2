internal static class ProgressBarEasing
{
    private const float Seconds = 0.3f;

    /// <summary>Animates a bar to a value. Each frame interpolates from the bar's current value by the eased progress.</summary>
    public static void EaseTo(this ProgressBar bar, float value) =>
        SimpleAnimation.Animate(
            Seconds,
            0,
            SimpleAnimation.TimeStep.SMOOTH,
            progress => bar.Value = float.Lerp(bar.Value, value, progress)
        );
}
