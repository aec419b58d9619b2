namespace Norvella.CrossPromo;

/// <summary>A promoted game in a full-screen web view.</summary>
public sealed class Interstitial : FullscreenWebAd
{
    internal Interstitial(string id, AdData game, string? placement)
        : base(AdUnit.Interstitial, id, game, placement) { }

    private protected override AndroidAdEventReceivedDelegate Dispatcher => InterstitialController.HandleAdEvent;

    /// <summary>Ends the ad one frame later. The web view closes itself.</summary>
    public void Hide() =>
        RunNextFrame(() =>
        {
            RaiseHidden();
            Destroy();
        });

    internal override void OnViewHidden(bool isRewardGranted) => Hide();

    private protected override void LogClickFailure(Exception error, bool isSplitClick)
    {
        if (isSplitClick)
            Log.Warning($"[CP] Exception during click: {error}");
        else
            Log.Error($"[CP] Exception during click: {error}.");
    }
}
