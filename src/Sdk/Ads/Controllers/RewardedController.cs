/*
 * Ties a rewarded ad's WillShow and Finished events to the full-screen broadcasts, on which
 * BannerController hides and later restores its banner.
 */
namespace Norvella.Advertisements.Rewarded;

public class RewardedController : AdUnitController<IRewardedAdResult>, IRewardedController
{
    public RewardedController()
    {
        WillShow += RaiseFullscreenAdShown;
        Finished += RaiseFullscreenAdHidden;
    }

    protected override IRewardedAdResult GetDefaultResult() => new RewardedAdResult(currentPlacement);
}
