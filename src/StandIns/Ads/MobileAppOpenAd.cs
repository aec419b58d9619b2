using System.Threading.Tasks;
using Driftrow.Engine;
using Driftrow.Engine.Native;

namespace Driftrow.StandIns.Ads;

/// <summary>A loaded app-open ad of <see cref="MobileAds"/>. It is shown as the test ad, once.</summary>
public sealed class MobileAppOpenAd(Phone phone, string unitId, double revenue)
{
    private NativeListener? listener;
    private bool wasShown;

    public void SetListener(NativeListener newListener) => listener = newListener;

    public bool CanShowAd() => !wasShown;

    public string GetResponseInfo() => $"Test ad for {unitId}";

    public void Show()
    {
        var ad = new FullscreenAd(isRewarded: false);
        var isOpen = !wasShown && Guard.Run(() => phone.Ads.FullscreenView(ad), "The view of an ad");
        wasShown = true;
        if (isOpen)
            _ = Play(ad);
        else
            NativeReply.After(0, () => listener?.InvokeCallback("OnFailed", "The ad could not be shown."));
    }

    private async Task Play(FullscreenAd ad)
    {
        AdMediation.RunAfter(FullscreenAd.DurationSeconds, ad.EndCountdown);
        await Background.Run(() =>
        {
            listener?.InvokeCallback("OnOpened");
            listener?.InvokeCallback("OnImpression");
            listener?.InvokeCallback("OnPaid", (long)Math.Round(revenue * 1e6));
        });
        // Checked after the opening callbacks, so that an ad closed at once is not reported as closed before it opened.
        if (ad.IsClosed)
            ReportClosed();
        else
            ad.Closed += ReportClosed;
    }

    private void ReportClosed() => NativeReply.After(0, () => listener?.InvokeCallback("OnClosed"));
}
