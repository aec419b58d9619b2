using Driftrow.Engine.Native;
using Norvella.Utility;

namespace Norvella.Advertisements.GoogleMobileAds;

/// <summary>A loaded app-open ad of the mobile ads SDK; it can be shown once. Its events are raised on the main thread.</summary>
internal sealed class AppOpenAd : NativeListener
{
    private readonly NativeObject ad;

    public AppOpenAd(NativeObject ad)
        : base("AppOpenAdListener")
    {
        this.ad = ad;
        ad.Call("setListener", this);
    }

    /// <summary>Raised with the revenue in millionths of a dollar.</summary>
    public event Action<long>? Paid;

    public event Action? ImpressionRecorded;

    public event Action? Opened;

    public event Action<string>? Failed;

    public event Action? Closed;

    public bool CanShowAd() => ad.Call<bool>("canShowAd");

    public void Show() => ad.Call("show");

    public string? GetResponseInfo() => ad.Call<string>("getResponseInfo");

    public void OnPaid(long micros) => ThreadUtility.ExecuteOnMainThread(() => Paid?.Invoke(micros));

    public void OnImpression() => ThreadUtility.ExecuteOnMainThread(() => ImpressionRecorded?.Invoke());

    public void OnOpened() => ThreadUtility.ExecuteOnMainThread(() => Opened?.Invoke());

    public void OnFailed(string error) => ThreadUtility.ExecuteOnMainThread(() => Failed?.Invoke(error));

    public void OnClosed() => ThreadUtility.ExecuteOnMainThread(() => Closed?.Invoke());
}
