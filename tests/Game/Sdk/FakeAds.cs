/*
 * Offers one interstitial, one rewarded and one banner unit. Callers ask for a controller by its
 * result type, while a test reaches the same unit through its property. The short End overloads
 * build the result and pass it on to FakeAdUnit, which calls the stored callback.
 */
using Norvella;
using Norvella.Advertisements;

namespace Driftrow.Tests;

/// <summary>Ads that are ready and end when a test says so.</summary>
internal sealed class FakeAds : CoreService, IAdvertisementsService
{
    public InterstitialUnit Interstitial { get; } = new();

    public RewardedUnit Rewarded { get; } = new();

    public BannerUnit Banner { get; } = new();

    public Action<IAdImpressionInfo>? AdImpression { get; set; }

    public Action<bool>? FullscreenAdShown { get; set; }

    /// <summary>
    /// Each cast succeeds only for the unit's own result type: IRewardedAdResult fails on
    /// Interstitial and yields Rewarded. A type that no unit serves gives null.
    /// </summary>
    public IAdUnitController<T>? GetAdUnitController<T>()
        where T : class, IAdResult =>
        Interstitial as IAdUnitController<T> ?? Rewarded as IAdUnitController<T> ?? Banner as IAdUnitController<T>;

    public IAdUnitController<T>? GetController<T>()
        where T : class, IAdResult => GetAdUnitController<T>();

    protected override void Initialize() { }

    protected override void Deinitialize() { }

    public sealed class InterstitialUnit : FakeAdUnit<IInterstitialAdResult>, IInterstitialController
    {
        public void End(bool wasSuccess) => End(new InterstitialAdResult(Placement) { WasSuccess = wasSuccess });
    }

    public sealed class RewardedUnit : FakeAdUnit<IRewardedAdResult>, IRewardedController
    {
        /// <summary>
        /// End(false) stands for an ad that ran well but earned nothing; a failed one needs
        /// wasSuccess set to false.
        /// </summary>
        public void End(bool wasRewarded, bool wasSuccess = true) =>
            End(new RewardedAdResult(Placement) { WasSuccess = wasSuccess, WasRewarded = wasRewarded });
    }

    public sealed class BannerUnit : FakeAdUnit<IBannerAdResult>, IBannerController
    {
        /// <summary>
        /// Changes the state only; unlike End, it doesn't call the stored callback.
        /// </summary>
        public void Hide() => IsShowing = false;

        public void Destroy() => IsShowing = false;
    }
}
