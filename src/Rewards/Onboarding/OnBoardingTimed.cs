namespace KyrraSDK;

/// <summary>A step that ends by itself.</summary>
public class OnBoardingTimed : OnboardingStep
{
    /// <summary>In seconds.</summary>
    public float shownTime;

    // A press could open another screen below the overlay.
    protected override bool IsTargetPressable => false;

    public override void SetActive()
    {
        var wasRunning = IsRunning;
        base.SetActive();
        if (IsRunning && !wasRunning) this.After(shownTime, SetComplete);
    }
}
