/*
 * Adapts the internal Android proxy to the abstract class that UsercentricsConsentView looks up by
 * reflection. Calls are logged and forwarded unchanged to one proxy instance, which keeps the
 * callback and later runs it on the main thread.
 */
namespace Norvella.Privacy.Usercentrics;

public sealed class AndroidUsercentricsNativeProxyWrapper : UsercentricsNativeProxyWrapper
{
    private readonly AndroidUsercentricsNativeProxy nativeProxy = new();

    public override void ShowFirstLayerIfNeeded(Action<ConsentViewResult> callback)
    {
        LogCall(nameof(ShowFirstLayerIfNeeded));
        nativeProxy.ShowFirstLayerIfNeeded(callback);
    }

    public override void ShowSecondLayer(Action<ConsentViewResult> callback)
    {
        LogCall(nameof(ShowSecondLayer));
        nativeProxy.ShowSecondLayer(callback);
    }

    public override void ReinitializeConsent()
    {
        LogCall(nameof(ReinitializeConsent));
        nativeProxy.ReinitializeConsent();
    }

    private void LogCall(string method) => Log.InfoFormat("{0}::{1}", GetType().Name, method);
}
