using Driftrow.Engine;

namespace Driftrow.StandIns.Ads;

public sealed partial class AdMediation
{
    private const string Banner = "banner";
    private const string Rewarded = "rewarded";
    private const string AppOpen = "appOpen";

    /// <summary>The interval between banner refreshes.</summary>
    private const double BannerRefresh = 30;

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
        var info = Describe(format, unit, placement);
        if (format == Banner)
        {
            if (!banners.TryGetValue(unit, out var banner))
                return;
            banner.Placement = placement;
            banner.Set(isShown: true);
            Later(0, () => Pay(banner, info));
        }
        else if (loaded.Remove(unit))
            Later(0, () => Open(format, info));
        else
            Later(0, () => Tell(format, "displayFailed", info));
    }

    public void Hide(string format, string unit) => banners.GetValueOrDefault(unit)?.Set(isShown: false);

    public void Destroy(string format, string unit)
    {
        loaded.Remove(unit);
        if (banners.Remove(unit, out var banner))
            banner.End();
    }

    private void Open(string format, AdInfo info)
    {
        var ad = new FullscreenAd(isRewarded: format == Rewarded);
        ad.Clicked += () => Later(0, () => Tell(format, "clicked", info));
        ad.Closed += () => Later(0, () => Tell(format, "hidden", info));
        if (ad.IsRewarded)
            ad.Watched += () => listener?.Answer("OnReward", format, info.AdUnitId, "Reward", info);
        if (!Guard.Run(() => FullscreenView(ad), "The view of an ad"))
        {
            Tell(format, "displayFailed", info);
            return;
        }

        Tell(format, "displayed", info);
        Tell(format, "revenuePaid", info);
        Later(FullscreenAd.Length, ad.EndCountdown);
    }

    /// <summary>Loads a new ad into a unit's banner, creating the banner if needed, and schedules the next refresh.</summary>
    private void Renew(string unit, AdInfo info)
    {
        if (banners.TryGetValue(unit, out var banner))
            banner.Renew();
        else
        {
            banner = new BannerAd();
            banners[unit] = banner;
            banner.Clicked += () => Later(0, () => Tell(Banner, "clicked", Describe(Banner, unit, banner.Placement)));
            BannerView(banner);
        }

        if (banner.IsShown)
            Pay(banner, info);
        var number = banner.Number;
        Later(
            BannerRefresh,
            () =>
            {
                if (!banner.IsOver && banner.Number == number)
                    Load(Banner, unit);
            }
        );
    }

    private void Pay(BannerAd banner, AdInfo info)
    {
        if (banner.TakeRevenue())
            Tell(Banner, "revenuePaid", info);
    }
}
