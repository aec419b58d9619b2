namespace Norvella.Advertisements.AlMax;

public sealed class AlMaxRewardedProvider : AlMaxFullscreenProvider<IRewardedAdResult>
{
    protected override AlMaxFormat Format => AlMaxSdk.Rewarded;

    protected override string UnitId => videoId;

    protected override string preamble => "[AlMAX Rewarded]";

    private protected override FullscreenEventNames EventNames { get; } =
        new(
            "OnRewardedAdLoadedEvent",
            "OnRewardedAdFailedEvent",
            "OnRewardedAdDisplayedEvent",
            "OnRewardedAdFailedToDisplayEvent",
            "OnRewardedAdClickedEvent",
            "OnRewardedAdDismissedEvent"
        );

    protected override IRewardedAdResult CreateResult(string? placement) => new RewardedAdResult(placement);

    protected override void ShowInternal() => Format.Show(UnitId, currentPlacement);

    protected override void BindEvents()
    {
        base.BindEvents();
        Format.RewardReceived += OnRewardReceived;
    }

    protected override void UnbindEvents()
    {
        base.UnbindEvents();
        Format.RewardReceived -= OnRewardReceived;
    }

    private void OnRewardReceived(string unitId, string label, AlMaxAdInfo? info)
    {
        LogEvent("OnRewardedAdReceivedRewardEvent", unitId, $" Label={label} {info?.ToString() ?? "Null adInfo"}");
        CurrentResult.WasRewarded = true;
    }
}
