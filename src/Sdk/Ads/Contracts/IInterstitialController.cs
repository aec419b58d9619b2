/*
 * Binds the generic controller to interstitial results without adding members.
 */
namespace Norvella.Advertisements;

public interface IInterstitialController : IAdUnitController<IInterstitialAdResult>;
