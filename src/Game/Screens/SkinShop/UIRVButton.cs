using System.Collections;

/// <summary>A button that is disabled while no rewarded video is available for its placement.</summary>
public class UIRVButton : Component
{
    private const float FirstCheckDelay = 0.01f;
    private const float CheckInterval = 1;

    public AdVariantReference rewardedVariant = new();
    public Button button = null!;

    private Routine? checkRoutine;

    /// <param name="interactable">Whether the button can be used at all.</param>
    /// <param name="checkRV">Whether it also needs a video.</param>
    public void SetStateButton(bool interactable, bool checkRV)
    {
        StopRoutine(checkRoutine);
        button.Interactable = interactable;
        if (!interactable || !checkRV)
            return;
        LogState("SetStateButton");
        button.Interactable = RVIsAvailable();
        checkRoutine = StartRoutine(FollowVideos());
    }

    public virtual bool RVIsAvailable() => SDKManager.Ads.IsRewardedVideoAvailable(rewardedVariant.ToString()!);

    protected override void OnCreated() => button ??= GetInChildren<Button>()!;

    /// <summary>Keeps checking, since the next video takes seconds to load, also after one that another button showed.</summary>
    private IEnumerator FollowVideos()
    {
        yield return Wait.RealSeconds(FirstCheckDelay);
        while (true)
        {
            button.Interactable = RVIsAvailable();
            if (!button.Interactable)
                LogState("Looping Refresh RV Button");
            yield return Wait.RealSeconds(CheckInterval);
        }
    }

    private void LogState(string message) => EngineLog.Detail($"{message} \"{Object.Name}\" For Type: {rewardedVariant}");
}
