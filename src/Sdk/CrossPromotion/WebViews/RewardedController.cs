namespace Norvella.CrossPromo;

public sealed class RewardedController : AdUnitControllerBase
{
    public override AdUnit SupportedAdUnit => AdUnit.Rewarded;
}
