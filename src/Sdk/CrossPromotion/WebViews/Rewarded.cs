namespace Norvella.CrossPromo;

/// <summary>A rewarded ad for a promoted game, in a full-screen web view. The web view reports on closing whether to reward.</summary>
public sealed class Rewarded : FullscreenWebAd
{
    internal Rewarded(string id, AdData game, string? placement)
        : base(AdUnit.Rewarded, id, game, placement) { }

    /// <summary>Raised with the reward decision, just before the ad is reported hidden.</summary>
    public event Action<bool>? HiddenWithResult;

    public bool GrantReward { get; private set; }

    private protected override AndroidAdEventReceivedDelegate Dispatcher => RewardedController.HandleAdEvent;

    internal void HideWithResult(bool grantReward) =>
        RunNextFrame(() =>
        {
            Destroy();
            GrantReward = grantReward;
            HiddenWithResult?.Invoke(grantReward);
            RaiseHidden();
        });

    internal override void OnViewHidden(bool isRewardGranted) => HideWithResult(isRewardGranted);

    private protected override void LogClickFailure(Exception error, bool isSplitClick) =>
        Log.Error($"[CP] Exception during click: {error}{(isSplitClick ? "." : "")}");
}
