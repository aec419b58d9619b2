using KyrraSDK.Interfaces;

/// <summary>Lets the rewards client show the game's ads.</summary>
public sealed class VXAdHandler : IAdHandler
{
    public bool IsInterstitialAvailable(string placement) => SDKManager.Ads.IsInterstitialAvailable(placement);

    /// <summary>Shows an interstitial. <paramref name="callback"/> is never called.</summary>
    public void ShowInterstitial(string placement, Action? callback) => SDKManager.Ads.ShowInterstitial(placement);

    public bool IsRewardedAvailable(string placement) => SDKManager.Ads.IsRewardedVideoAvailable(placement);

    public void ShowRewarded(string placement, Action<bool> callback) => SDKManager.Ads.ShowRewardedVideo(placement, callback);
}
