/*
 * Ties an interstitial's WillShow and Finished events to the full-screen broadcasts, on which
 * BannerController hides and later restores its banner.
 */
namespace Norvella.Advertisements;

public class InterstitialController : AdUnitController<IInterstitialAdResult>, IInterstitialController
{
    public InterstitialController()
    {
        WillShow += RaiseFullscreenAdShown;
        Finished += RaiseFullscreenAdHidden;
    }

    protected override IInterstitialAdResult GetDefaultResult() => new InterstitialAdResult(currentPlacement);
}
