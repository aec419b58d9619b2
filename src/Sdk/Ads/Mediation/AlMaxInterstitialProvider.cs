namespace Norvella.Advertisements.AlMax;

public sealed class AlMaxInterstitialProvider : AlMaxFullscreenProvider<IInterstitialAdResult>
{
    protected override AlMaxFormat Format => AlMaxSdk.Interstitial;

    protected override string UnitId => interstitialId;

    protected override string preamble => "[AlMAX Interstitial]";

    private protected override FullscreenEventNames EventNames { get; } =
        new(
            "OnInterstitialLoadedEvent",
            "OnInterstitialFailedEvent",
            "OnInterstitialDisplayEvent",
            "InterstitialFailedToDisplayEvent",
            "OnInterstitialClickedEvent",
            "OnInterstitialDismissedEvent"
        );

    protected override IInterstitialAdResult CreateResult(string? placement) => new InterstitialAdResult(placement);

    protected override void ShowInternal()
    {
        if (IsReady)
        {
            Format.Show(UnitId, currentPlacement);
            return;
        }

        Log.InfoFormat("{0} Interstitial is not ready", preamble);
        SetState(AdState.ShowFailed);
    }
}
