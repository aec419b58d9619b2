namespace Norvella.Advertisements.AlMax;

public sealed class AlMaxInterstitialProvider : AlMaxFullscreenProvider<IInterstitialAdResult>
{
    protected override AlMaxFormat Format => AlMaxSdk.Interstitial;

    protected override string preamble => "[AlMAX Interstitial]";

    private protected override FullscreenEventNames Names { get; } = new(
        "OnInterstitialLoadedEvent",
        "OnInterstitialFailedEvent",
        "OnInterstitialDisplayEvent",
        "InterstitialFailedToDisplayEvent",
        "OnInterstitialClickedEvent",
        "OnInterstitialDismissedEvent");

    protected override IInterstitialAdResult CreateResult(string? placement) => new InterstitialAdResult(placement);

    protected override string UnitIdOf(AlmaxConfigNode settings) => settings.interstitialId;

    protected override string UnitIdOf(Segment segment) => segment.interstitialId;

    protected override void ShowInternal(string? placement)
    {
        if (IsReady)
        {
            Format.Show(UnitId, placement);
            return;
        }

        Log.InfoFormat("{0} Interstitial is not ready", preamble);
        SetState(AdState.ShowFailed);
    }
}
