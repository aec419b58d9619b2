using Norvella.CrossPromo;

namespace Driftrow.Tests.Promo.Views;

/// <summary>Shows cross-promotion ads without the ad service.</summary>
internal static class DirectShows
{
    public static T Take<T>(this PromoApp app)
        where T : class, IAd
    {
        app.WaitUntil(() => app.Service?.IsAdAvailable<T>() == true);
        return app.Service.GetAd<T>()!;
    }

    /// <returns>The ad's events, those so far and those to come.</returns>
    public static List<string> ShowDirectly<T>(this PromoApp app, out T ad)
        where T : class, IAd
    {
        ad = app.Take<T>();
        var events = Record(ad);
        ad.Show();
        app.App.Run(0.7);
        return events;
    }

    public static List<string> Record(IAd ad)
    {
        var events = new List<string>();
        ad.Shown += () => events.Add("shown");
        ad.ShowFailed += () => events.Add("failed");
        ad.Clicked += () => events.Add("clicked");
        ad.Hidden += () => events.Add("hidden");
        return events;
    }

    /// <summary>Clicks, and waits for what opens or closes.</summary>
    public static void Press(this PromoApp app, string text)
    {
        app.App.ClickOn(text);
        app.App.Run(0.7);
    }
}
