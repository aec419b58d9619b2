using System.Reflection;
using Driftrow.Content.Scenes;
using Driftrow.CrossPromotion;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.StandIns;
using Norvella;

namespace Driftrow;

/// <summary>Starts the app. The program, tests, tools and benchmarks all use this entry point.</summary>
public static class AppStart
{
    private const double LaunchTimeoutSeconds = 10;

    /// <summary>Additional assemblies that the SDK scans for services and tester pages.</summary>
    private static Assembly[] Assemblies =>
        [Assembly.Load("Norvella.TesterPanel"), typeof(KyrraSDK.KyrraSDK).Assembly, typeof(Player).Assembly];

    /// <summary>Starts the app in the current host: the phone with its views, the SDK and the first scene.</summary>
    public static Phone Run(AppOptions options)
    {
        LocalBackend.Start();
        var phone = Phone.Connect();
        phone.Ads.FullscreenView = AdView.Show;
        phone.Ads.BannerView = AdView.AttachBanner;
        phone.WebViews.FullscreenView = WebAdView.Show;
        phone.WebViews.BannerView = WebAdView.AttachBanner;
        phone.Store.SheetView = StoreView.Show;
        phone.Store.LaunchNoticeView = StoreView.ShowLaunch;
        phone.Ads.SheetView = AdView.ShowSheet;
        if (options.ShowsConsentDialog)
            phone.Consent.DialogView = ConsentView.Show;
        phone.Social.SignInView = AccountViews.ShowSignIn;
        phone.GameServices.SignInView = AccountViews.ShowSignIn;
        phone.GameServices.AchievementsView = AccountViews.ShowAchievements;
        if (options.Link != null)
            phone.Links.Open(options.Link);
        options.Prepare?.Invoke(phone);
        SdkStartUp.Begin(Assemblies);
        SceneCatalog.Register();
        if (options.FirstScene != null)
            Scenes.Load(options.FirstScene);
        return phone;
    }

    /// <summary>Starts the app headless, unattended by default, and steps it until the game scene has run for a second.</summary>
    public static HeadlessApp StartGame(this HeadlessApp app, AppOptions? options = null)
    {
        Run(options ?? AppOptions.Unattended);
        if (!app.RunUntil(static () => Scenes.Active.Path == SceneCatalog.Game, LaunchTimeoutSeconds))
            throw new TimeoutException($"The game scene did not load. The screen reads:\n{app.ScreenText}");
        app.Run(1);
        return app;
    }
}
