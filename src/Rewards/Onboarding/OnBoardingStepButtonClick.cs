namespace KyrraSDK;

/// <summary>A step that ends when the player presses a button.</summary>
public class OnBoardingStepButtonClick : OnboardingStep
{
    public Button targetButton = null!;

    public override void SetActive()
    {
        var wasRunning = IsRunning;
        base.SetActive();
        if (IsRunning && !wasRunning)
            targetButton.Clicked.Add(SetComplete);
    }

    public override void SetComplete()
    {
        base.SetComplete();
        targetButton.Clicked.Remove(SetComplete);
    }
}
