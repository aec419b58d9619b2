using System.Collections;

/// <summary>A button that stays disabled until a rewarded video is available for its placement.</summary>
public class UIRVButton : Component
{
    private const float FirstCheckDelay = 0.01f;
    private const float CheckInterval = 1;

    public AdVariantReference rewardedVariant = new();
    public Button button = null!;

    private Routine? waitRoutine;

    /// <param name="interactable">Whether the button can be used at all.</param>
    /// <param name="checkRV">Whether it also needs a video.</param>
    public void SetStateButton(bool interactable, bool checkRV)
    {
        StopRoutine(waitRoutine);
        button.Interactable = interactable;
        if (!interactable || !checkRV)
            return;
        LogState("SetStateButton");
        if (RVIsAvailable())
            return;
        button.Interactable = false;
        waitRoutine = StartRoutine(WaitForVideo());
    }

    public virtual bool RVIsAvailable() => SDKManager.Ads.IsRewardedVideoAvailable(rewardedVariant.ToString()!);

    protected override void OnCreated() => button ??= GetInChildren<Button>()!;

    private IEnumerator WaitForVideo()
    {
        yield return Wait.RealSeconds(FirstCheckDelay);
        while (!RVIsAvailable())
        {
            LogState("Looping Refresh RV Button");
            yield return Wait.RealSeconds(CheckInterval);
        }

        button.Interactable = true;
    }

    private void LogState(string message) => EngineLog.Detail($"{message} \"{Object.Name}\" For Type: {rewardedVariant}");
}
