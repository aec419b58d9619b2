using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella;
using Norvella.Advertisements;
using Norvella.Utility;

namespace Driftrow.Tests.Sdk;

/// <summary>An app whose only ads are those of scripted providers.</summary>
internal sealed class AdsApp : IDisposable
{
    public const string FirstReady =
        """
        {"AdvertisementsConfigNode":{"bannerRefreshTimeMs":0,"adUnitConfigs":[
          {"adUnitResultType":"IBannerAdResult","selectorType":"Norvella.Advertisements.Selectors.FirstReadySelector`1"},
          {"adUnitResultType":"IInterstitialAdResult","selectorType":"Norvella.Advertisements.Selectors.FirstReadySelector`1"},
          {"adUnitResultType":"IRewardedAdResult","selectorType":"Norvella.Advertisements.Selectors.FirstReadySelector`1"}]}}
        """;

    private readonly SdkApp app;

    public AdsApp(string config = FirstReady, params Type[] providers)
    {
        app = new SdkApp(config, [.. providers, typeof(AdvertisementsService)]);
        ReflectionUtility.UseTypes(ReflectionUtility.Types.Where(t => t.Namespace != "Norvella.Advertisements.AlMax").ToList());
    }

    public Script Script => Script.Current;

    public IEnumerable<string> Errors => app.Errors;

    public IEnumerable<string> Lines => app.Lines.Select(l => l.Text);

    public IRewardedController Videos => Core.GetService<IAdvertisementsService>()!.GetRewardedController()!;

    public IBannerController Banner => Core.GetService<IAdvertisementsService>()!.GetBannerController()!;

    public void Step(int frames = 1) => app.Step(frames);

    public void Run(double seconds) => app.Run(seconds);

    public bool RunUntil(Func<bool> condition, double atMost = 10)
    {
        for (var end = Clock.Realtime + atMost; !condition() && Clock.Realtime < end;) Step();
        return condition();
    }

    /// <summary>Steps until an answer is there.</summary>
    public T Outcome<T>(Task<T> asked)
    {
        Assert.True(RunUntil(() => asked.IsCompleted, atMost: 60));
        return asked.GetAwaiter().GetResult();
    }

    public void Dispose() => app.Dispose();
}
