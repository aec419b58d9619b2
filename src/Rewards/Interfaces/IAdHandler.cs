namespace KyrraSDK.Interfaces;

/// <summary>Shows the game's ads.</summary>
public interface IAdHandler
{
    bool IsInterstitialAvailable(string placement);

    void ShowInterstitial(string placement, Action? callback);

    bool IsRewardedAvailable(string placement);

    /// <param name="callback">Called with whether the video was watched.</param>
    void ShowRewarded(string placement, Action<bool> callback);
}
