using Driftrow.Engine.Native;
using Norvella.Utility;

namespace Norvella.CrossPromo;

/// <summary>Receives the events of a native web view on its thread, and passes them on to the main thread.</summary>
public sealed class AndroidCallbackHandler(AndroidAdEventReceivedDelegate callback)
    : NativeListener("com.vexmoor.crosspromotion.WebViewAdEventListener")
{
    public void OnAdEventReceived(string adId, string eventId, string? data) =>
        ThreadUtility.ExecuteOnMainThread(() => callback(adId, eventId, data));
}
