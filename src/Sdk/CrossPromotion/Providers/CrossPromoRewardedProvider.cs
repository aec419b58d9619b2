/*
 * Serves the rewarded unit and records whether the player earned the reward.
 */
using Norvella.CrossPromo;

namespace Norvella.Advertisements.CrossPromoProvider;

public sealed class CrossPromoRewardedProvider : CrossPromoProviderBase<IRewardedAdResult>
{
    public override AdUnit AdUnit => AdUnit.Rewarded;

    protected override IRewardedAdResult CreateResult(string? placement) => new RewardedAdResult(placement);

    protected override void OnHiddenHandler()
    {
        // Must come before the base handler, which clears currentAd and reports the ad as
        // finished.
        if (currentAd is CrossPromo.Rewarded ad)
            CurrentResult.WasRewarded = ad.GrantReward;
        base.OnHiddenHandler();
    }
}
