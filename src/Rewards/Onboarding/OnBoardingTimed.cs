namespace KyrraSDK;

/// <summary>A step that ends by itself, after it has been on the screen for some time.</summary>
public class OnBoardingTimed : OnboardingStep
{
    /// <summary>How long the step is shown, in seconds.</summary>
    public float shownTime;

    private float elapsed;

    // Pressing the target could open another screen underneath the overlay.
    protected override bool IsTargetPressable => false;

    protected override void OnFrame()
    {
        if (!IsShown || elapsed > shownTime)
            return;
        elapsed += Clock.UnscaledDelta;
        if (elapsed > shownTime)
            SetComplete();
    }
}
