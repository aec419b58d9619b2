using Driftrow.Engine;

namespace Driftrow.StandIns.Ads;

public sealed partial class AdMediation
{
    private const string Banner = "banner";
    private const string Rewarded = "rewarded";
    private const string AppOpen = "appOpen";

    /// <summary>The interval between banner refreshes.</summary>
    private const double BannerRefreshSeconds = 30;

    private readonly Dictionary<string, BannerAd> banners = new(StringComparer.Ordinal);

    /// <summary>
    /// Shows a full-screen ad. The default handler draws nothing and closes the ad once it is watched; tests set their own.
    /// </summary>
    public Action<FullscreenAd> FullscreenView { get; set; } = ad => ad.Watched += ad.Close;

    /// <summary>Called with each new banner. The banner's Changed event signals when to show or hide it.</summary>
    public Action<BannerAd> BannerView { get; set; } = _ => { };

    /// <summary>Shows the debugging screen of an ads SDK. The default handler logs its content.</summary>
    public Action<InfoSheet> SheetView { get; set; } =
        static sheet =>
        {
            EngineLog.Info(sheet.ToString());
            sheet.Closed();
        };

    public void Show(string format, string unit, string? placement)
    {
        var info = CreateAdInfo(format, unit, placement);
        if (format == Banner)
        {
            if (!banners.TryGetValue(unit, out var banner))
                return;
            banner.Placement = placement;
            banner.SetShown(isShown: true);
            RunAfter(0, () => ReportRevenue(banner, info));
        }
        else if (loaded.Remove(unit))
            RunAfter(0, () => Open(format, info));
        else
            RunAfter(0, () => SendEvent(format, "displayFailed", info));
    }

    public void Hide(string format, string unit) => banners.GetValueOrDefault(unit)?.SetShown(isShown: false);

    public void Destroy(string format, string unit)
    {
        loaded.Remove(unit);
        if (banners.Remove(unit, out var banner))
            banner.Destroy();
    }

    private void Open(string format, AdInfo info)
    {
        var ad = new FullscreenAd(isRewarded: format == Rewarded);
        ad.Clicked += () => RunAfter(0, () => SendEvent(format, "clicked", info));
        ad.Closed += () => RunAfter(0, () => SendEvent(format, "hidden", info));
        if (ad.IsRewarded)
            ad.Watched += () => listener?.InvokeCallback("OnReward", format, info.AdUnitId, "Reward", info);
        if (!Guard.Run(() => FullscreenView(ad), "The view of an ad"))
        {
            SendEvent(format, "displayFailed", info);
            return;
        }

        SendEvent(format, "displayed", info);
        SendEvent(format, "revenuePaid", info);
        RunAfter(FullscreenAd.DurationSeconds, ad.EndCountdown);
    }

    /// <summary>Loads a new ad into a unit's banner, creating the banner if needed, and schedules the next refresh.</summary>
    private void RefreshBanner(string unit, AdInfo info)
    {
        if (banners.TryGetValue(unit, out var banner))
            banner.NextAd();
        else
        {
            banner = new BannerAd();
            banners[unit] = banner;
            banner.Clicked += () => RunAfter(0, () => SendEvent(Banner, "clicked", CreateAdInfo(Banner, unit, banner.Placement)));
            BannerView(banner);
        }

        if (banner.IsShown)
            ReportRevenue(banner, info);
        var number = banner.AdNumber;
        RunAfter(
            BannerRefreshSeconds,
            () =>
            {
                if (!banner.IsDestroyed && banner.AdNumber == number)
                    Load(Banner, unit);
            }
        );
    }

    private void ReportRevenue(BannerAd banner, AdInfo info)
    {
        if (banner.TryCountImpression())
            SendEvent(Banner, "revenuePaid", info);
    }
}
