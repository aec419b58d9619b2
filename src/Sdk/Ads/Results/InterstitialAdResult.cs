/*
 * Marks a result as interstitial; its state lives in AdResultBase.
 */
namespace Norvella.Advertisements;

public class InterstitialAdResult(string? placement) : AdResultBase(placement), IInterstitialAdResult;
