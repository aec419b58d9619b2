namespace Norvella.Advertisements.AlMax;

/// <summary>App-open ads from the mediation. The ad service has no controller for them.</summary>
public sealed class AlmaxAppOpenProvider : AlMaxFullscreenProvider<IAppOpenAdResult>
{
    protected override AlMaxFormat Format => AlMaxSdk.AppOpen;

    protected override string UnitId => appOpenId;

    protected override string preamble => "[AlMAX AppOpen]";

    private protected override FullscreenEventNames EventNames { get; } =
        new(
            "OnAppOpenLoadedEvent",
            "OnAppOpenLoadFailedEvent",
            "OnAppOpenDisplayEvent",
            "OnAppOpenFailedToDisplayEvent",
            "OnAppOpenClickedEvent",
            "OnAppOpenDismissedEvent"
        );

    protected override IAppOpenAdResult CreateResult(string? placement) => new AppOpenAdResult(placement);

    protected override void PrepareInternal()
    {
        if (string.IsNullOrEmpty(appOpenId))
            Log.Error($"{preamble} AppOpenId is not set! Please check your Almax Provider config.");
        else
            base.PrepareInternal();
    }

    protected override void ShowInternal()
    {
        if (IsReady)
        {
            Format.Show(UnitId, currentPlacement);
            return;
        }

        Log.Info($"{preamble} App open ad is not ready");
        SetState(AdState.ShowFailed);
    }
}
