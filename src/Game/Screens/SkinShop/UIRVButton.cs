/// <summary>A button that waits until a video for its placement is ready.</summary>
public class UIRVButton : Component
{
    public AdVariantReference rewardedVariant = new();
    public Button button = null!;

    public void SetStateButton(bool interactable, bool checkRV) { } // TODO

    public virtual bool RVIsAvailable() => SDKManager.Ads.IsRewardedVideoAvailable(rewardedVariant.ToString());
}
