namespace Norvella.Advertisements.AlMax;

public sealed class AlMaxRewardedProvider : AlMaxFullscreenProvider<IRewardedAdResult>
{
    protected override AlMaxFormat Format => AlMaxSdk.Rewarded;

    protected override string preamble => "[AlMAX Rewarded]";

    private protected override FullscreenEventNames Names { get; } = new(
        "OnRewardedAdLoadedEvent",
        "OnRewardedAdFailedEvent",
        "OnRewardedAdDisplayedEvent",
        "OnRewardedAdFailedToDisplayEvent",
        "OnRewardedAdClickedEvent",
        "OnRewardedAdDismissedEvent");

    protected override IRewardedAdResult CreateResult(string? placement) => new RewardedAdResult(placement);

    protected override string UnitIdOf(AlmaxConfigNode settings) => settings.videoId;

    protected override string UnitIdOf(Segment segment) => segment.videoId;

    protected override void ShowInternal(string? placement) => Format.Show(UnitId, placement);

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
        LogEvent("OnRewardedAdReceivedRewardEvent", unitId, $" Label={label} {info}");
        CurrentResult.WasRewarded = true;
    }
}
