/*
 * Serves the interstitial unit; CrossPromoProviderBase does the work, given the unit and a result
 * object.
 */
using Norvella.CrossPromo;

namespace Norvella.Advertisements.CrossPromoProvider;

public sealed class CrossPromoInterstitialProvider : CrossPromoProviderBase<IInterstitialAdResult>
{
    public override AdUnit AdUnit => AdUnit.Interstitial;

    protected override IInterstitialAdResult CreateResult(string? placement) => new InterstitialAdResult(placement);
}
