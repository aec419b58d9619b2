using Driftrow.Engine;
using Driftrow.Engine.Native;
using Norvella.Privacy;

namespace Norvella.AdvertisingId;

/// <summary>Receives the result of one advertising id fetch for the service that requested it, even if the SDK has stopped since.</summary>
internal sealed class AndroidAdvertisingIdNativeProxy(AdvertisingIdService service)
    : NativeListener("com.norvella.gaid.engineproxy.EngineProxyListener")
{
    /// <summary>Called by the native side on a background thread.</summary>
    public void AdvertisingIdInfoReceived(bool isLimitAdTrackingEnabled, string id, string errorMessage) =>
        MainThread.Post(() => ForwardToService(isLimitAdTrackingEnabled, id, errorMessage));

    private void ForwardToService(bool isLimitAdTrackingEnabled, string id, string errorMessage)
    {
        Log.InfoFormat(
            "{0}::AdvertisingIdInfoReceived isLimitAdTrackingEnabled: {1} id: {2} errorMessage: {3}",
            GetType().Name,
            isLimitAdTrackingEnabled,
            id,
            errorMessage
        );
        service.OnAdvertisingIdInfoReceived(
            new AdvertisingIdInfo
            {
                IsSupported = true,
                Id = id,
                ConsentStatus = isLimitAdTrackingEnabled ? ConsentStatus.Denied : ConsentStatus.Granted,
                ErrorMessage = errorMessage,
            }
        );
    }
}
