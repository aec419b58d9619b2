/*
 * Answers each request through NativeReply with one OnCompleted callback that carries a result and
 * an error, either of which may be null. Loading yields a MobileAppOpenAd, which then shows itself
 * through the view held by phone.Ads. The inspector borrows the sheet view from there too.
 */
using Driftrow.Engine.Native;

namespace Driftrow.StandIns.Ads;

/// <summary>
/// Simulates the mobile ads SDK with app-open test ads. It is called on the main thread and calls back on a worker thread.
/// </summary>
public sealed class MobileAds
{
    private const string Completed = "OnCompleted";

    private readonly Phone phone;
    private int requests;

    internal MobileAds(Phone phone) => this.phone = phone;

    public bool IsInitialized { get; private set; }

    /// <summary>Null without a request configuration.</summary>
    public IReadOnlyList<string>? TestDeviceIds { get; private set; }

    public void SetTestDeviceIds(string[] ids) => TestDeviceIds = ids;

    public void Initialize(NativeListener listener) =>
        NativeReply.After(
            phone.Settings.ads.startSeconds,
            () =>
            {
                IsInitialized = true;
                listener.InvokeCallback(Completed, null, null);
            }
        );

    public void LoadAppOpenAd(string unitId, NativeListener listener)
    {
        // Counts failed requests as well; the inspector shows the total.
        requests++;
        var settings = phone.Settings.ads.appOpen;
        // The outcome is decided at the call, so network or fill changes during the delay do not
        // affect it. An empty unit id gets no ad.
        var hasAd = phone.Settings.network.isReachable && settings.fills && unitId.Length > 0;
        var ad = hasAd ? new MobileAppOpenAd(phone, unitId, settings.revenue) : null;
        NativeReply.After(settings.loadSeconds, () => listener.InvokeCallback(Completed, ad, ad == null ? "No fill" : null));
    }

    public void OpenAdInspector(NativeListener listener)
    {
        // Without initialization no sheet opens and the error is the reply; otherwise the reply
        // waits until the sheet is closed.
        if (!IsInitialized)
        {
            NativeReply.After(0, () => listener.InvokeCallback(Completed, null, "the SDK not being initialized"));
            return;
        }

        (string, string)[] rows =
        [
            ("Test devices", TestDeviceIds is { Count: > 0 } ids ? string.Join(", ", ids) : "None"),
            ("App-open requests", $"{requests}"),
            ("App-open ads", phone.Settings.ads.appOpen.fills ? "Fill" : "No fill"),
        ];
        phone.Ads.SheetView(
            new InfoSheet("Ad Inspector", rows)
            {
                Closed = () => NativeReply.After(0, () => listener.InvokeCallback(Completed, null, null)),
            }
        );
    }
}
