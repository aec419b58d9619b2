/*
 * Builds a tester page whose buttons request ads straight from CrossPromoService and log the
 * outcome. FillContent runs first: it stores the page and the service that the button callbacks
 * use later. The show buttons pass their ad to Show, which subscribes logging handlers and then
 * displays it.
 */
using Driftrow.Engine;
using Norvella.CrossPromo;
using Norvella.TesterGUI;

namespace Norvella.Advertisements.CrossPromoProvider;

/// <summary>The tester page that shows cross-promotion ads directly, bypassing the ad service and its selectors.</summary>
public sealed class CrossPromoTesterGUIFoldout : ITesterGUIFoldout
{
    private const string Tag = "[CrossPromoTesterGUI]";
    private const string DefaultQueue = "default";

    private string placement = DefaultQueue;
    private CrossPromoService? service;
    /// <summary>
    /// The last banner that ShowBanner obtained, kept so that HideBanner can reach it. A request
    /// that finds no banner leaves it unchanged.
    /// </summary>
    private Banner? banner;
    private IElementFactory? page;

    public string Name => "Cross-Promotion";

    public void FillContent(IElementFactory factory)
    {
        page = factory;
        // May be null; the buttons then log that there is no ad, or that availability is False.
        service = CrossPromoService.Current;
        factory.AddLabel("Placement");
        // The default queue is also the initial placement, so the dropdown starts on an entry that
        // exists.
        List<string> queues = [DefaultQueue, CrossPromoConfigNode.OfflineQueueName, .. CrossPromoConfigNode.Current.AdditionalQueueNames];
        factory.AddDropdownField("", choice => placement = choice, queues, placement);
        factory.AddLabel("Show ads");
        AddShowButton(factory, AdUnit.Rewarded);
        AddShowButton(factory, AdUnit.Interstitial);
        factory.AddButton("Show Banner", ShowBanner);
        factory.AddButton("Hide Banner", HideBanner);
        AddShowButton(factory, AdUnit.MoreGames);
        factory.AddLabel("Check availability");
        foreach (var adUnit in new[] { AdUnit.Rewarded, AdUnit.Interstitial, AdUnit.Banner, AdUnit.MoreGames })
        {
            var label = GetAdUnitName(adUnit);
            factory.AddButton(
                $"Check {label} Availability",
                () => LogInfo($"[CrossPromo] {label} available? {service?.IsAdAvailable(adUnit, placement) == true}")
            );
        }
    }

    private static string GetAdUnitName(AdUnit adUnit) =>
        adUnit switch
        {
            AdUnit.Banner or AdUnit.Interstitial or AdUnit.Rewarded => adUnit.ToString(),
            AdUnit.MoreGames => "More Games",
            _ => "Unknown",
        };

    private void AddShowButton(IElementFactory factory, AdUnit adUnit)
    {
        var label = GetAdUnitName(adUnit);
        factory.AddButton(
            $"Show {label}",
            () =>
            {
                // The placement is read when the button is pressed, so a choice made after the
                // page was built applies.
                if (service?.GetAd(adUnit, placement) is { } ad)
                    Show(ad, label);
                else
                    LogInfo($"{label}: no ad");
            }
        );
    }

    private void ShowBanner()
    {
        // Banners are requested without a placement, so the dropdown does not affect this button,
        // although it does affect the banner availability check.
        if (service?.GetAd(AdUnit.Banner) is Banner ad)
            Show(banner = ad, GetAdUnitName(AdUnit.Banner));
        else
            LogInfo("No banner");
    }

    private void HideBanner()
    {
        if (banner != null)
            banner.Hide();
        else
            LogInfo("No Banner");
    }

    private void Show(IAd ad, string label)
    {
        // The handlers are attached before ad.Show, so that events raised during that call are
        // logged too.
        ad.Shown += () => LogInfo($"{Tag} {label} Shown");
        ad.ShowFailed += () => LogInfo($"{Tag} {label} ShowFailed");
        ad.Hidden += () => LogInfo($"{Tag} {label} Hidden");
        ad.Clicked += () => LogInfo($"{Tag} {label} Clicked");
        ad.Show();
    }

    /// <summary>
    /// Writes to the log in every case, and also to the page while its content is alive.
    /// </summary>
    private void LogInfo(string message)
    {
        // An ad may outlive the page that showed it.
        if (page != null && page.Content.IsAlive())
            page.AddLabel(message);
        Log.Info(message);
    }
}
