/*
 * Identifies interstitial results; AdUnitNameAttribute.Of returns "Interstitial" for it.
 */
namespace Norvella.Advertisements;

[AdUnitName("Interstitial")]
public interface IInterstitialAdResult : IAdResult;
