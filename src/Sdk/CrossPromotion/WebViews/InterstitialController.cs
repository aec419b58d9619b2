namespace Norvella.CrossPromo;

public sealed class InterstitialController : AdUnitControllerBase
{
    public override AdUnit SupportedAdUnit => AdUnit.Interstitial;
}
