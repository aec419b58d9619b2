using System.Collections;

/// <summary>A button that stays disabled until a rewarded video is available for its placement.</summary>
public class UIRVButton : Component
{
    private const float FirstLook = 0.01f;
    private const float TimeBetweenLooks = 1;

    public AdVariantReference rewardedVariant = new();
    public Button button = null!;

    private Routine? waiting;

    /// <param name="interactable">Whether the button can be used at all.</param>
    /// <param name="checkRV">Whether it also needs a video.</param>
    public void SetStateButton(bool interactable, bool checkRV)
    {
        StopRoutine(waiting);
        button.Interactable = interactable;
        if (!interactable || !checkRV)
            return;
        Tell("SetStateButton");
        if (RVIsAvailable())
            return;
        button.Interactable = false;
        waiting = StartRoutine(WaitForVideo());
    }

    public virtual bool RVIsAvailable() => SDKManager.Ads.IsRewardedVideoAvailable(rewardedVariant.ToString()!);

    protected override void OnCreated() => button ??= GetInChildren<Button>()!;

    private IEnumerator WaitForVideo()
    {
        yield return Wait.RealSeconds(FirstLook);
        while (!RVIsAvailable())
        {
            Tell("Looping Refresh RV Button");
            yield return Wait.RealSeconds(TimeBetweenLooks);
        }

        button.Interactable = true;
    }

    private void Tell(string what) => EngineLog.Detail($"{what} \"{Object.Name}\" For Type: {rewardedVariant}");
}
