using KyrraSDK.Interfaces;

namespace KyrraSDK.Bridge;

/// <summary>Forwards to the game's ad handler.</summary>
public static class AdManager
{
    private static readonly PerHost<IAdHandler> adHandler = new();

    public static void AssignHandler(IAdHandler handler) => adHandler.Value = handler;

    public static bool IsInterstitialAvailable(string placement) => adHandler.Value.IsInterstitialAvailable(placement);

    public static void ShowInterstitial(string placement, Action? callback) => adHandler.Value.ShowInterstitial(placement, callback);

    public static bool IsRewardedAvailable(string placement) => adHandler.Value.IsRewardedAvailable(placement);

    public static void ShowRewarded(string placement, Action<bool> callback) => adHandler.Value.ShowRewarded(placement, callback);
}
