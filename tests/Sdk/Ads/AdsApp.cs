/*
 * Starts the SDK with the ads service and the providers a test names, and gives short access to
 * their script and to the controllers. The controllers are fetched from the service on each use,
 * so they need the service to be running.
 */
using Norvella;
using Norvella.Advertisements;
using Norvella.Utility;

namespace Driftrow.Tests.Sdk;

/// <summary>An app whose only ads are those of scripted providers.</summary>
internal sealed class AdsApp : SdkApp
{
    /// <summary>
    /// The ending `1 is the .NET name for a generic type with one parameter; the selector is named
    /// once for each kind of ad.
    /// </summary>
    public const string FirstReady = """
        {"AdvertisementsConfigNode":{"bannerRefreshTimeMs":0,"adUnitConfigs":[
          {"adUnitResultType":"IBannerAdResult","selectorType":"Norvella.Advertisements.Selectors.FirstReadySelector`1"},
          {"adUnitResultType":"IInterstitialAdResult","selectorType":"Norvella.Advertisements.Selectors.FirstReadySelector`1"},
          {"adUnitResultType":"IRewardedAdResult","selectorType":"Norvella.Advertisements.Selectors.FirstReadySelector`1"}]}}
        """;

    public AdsApp(string config = FirstReady, params Type[] providers)
        : base(config, [.. providers, typeof(AdvertisementsService)]) =>
        ReflectionUtility.UseTypes(ReflectionUtility.Types.Where(t => t.Namespace != "Norvella.Advertisements.AlMax").ToList());

    public Script Script => Script.Current;

    public IRewardedController Videos => Core.GetService<IAdvertisementsService>()!.GetRewardedController()!;

    public IBannerController Banner => Core.GetService<IAdvertisementsService>()!.GetBannerController()!;
}
