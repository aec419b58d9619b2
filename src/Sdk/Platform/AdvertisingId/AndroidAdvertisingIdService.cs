/*
 * Asks a native Java class to fetch the advertising id info, handing it a proxy built around this
 * service as the callback.
 */
using Driftrow.Engine.Native;

namespace Norvella.AdvertisingId;

public sealed class AndroidAdvertisingIdService : AdvertisingIdService
{
    protected override void FetchAdvertisingIdInfo()
    {
        Log.InfoFormat("{0}::FetchAdvertisingIdInfo", GetType().Name);
        using var reader = NativeBridge.Open("com.norvella.gaid.GoogleAdvertisingId");
        reader.Call("fetchAdvertisingIdInfo", new AndroidAdvertisingIdNativeProxy(this));
    }
}
