/*
 * Requests up to 20 offers for the device's region and this game, and receives them in deals. The
 * path is rebuilt on each call and includes the advertising id, read through the Android bridge.
 * If that read throws a NativeException, the error is logged and the id stays empty.
 */
using Driftrow.Engine.Native;

namespace KyrraSDK;

/// <summary>The offers of the earn page.</summary>
public class EarnList : ServerGet
{
    public List<EarnItem> deals = [];

    /// <summary>
    /// The query is already part of this path; a GetQuery that is not null would append a second
    /// question mark.
    /// </summary>
    public override string GetRequestURL() =>
        $"deals?country={AppInfo.Region}&limit=20&gameId={KyrraSettings._GameID}&platform=android&pid=vexmoor_int"
        + $"&c={KyrraSettings.Required.CampaignTitle}&af_siteid={AppInfo.Identifier}"
        + $"&af_click_lookback=7&advertising_id={ReadAdvertisingId()}";

    private static string ReadAdvertisingId()
    {
        try
        {
            // The three handles are released in reverse order, also when a call throws.
            using var activity = NativeBridge.Open("android.app.Activity");
            using var client = NativeBridge.Open("com.google.android.gms.ads.identifier.AdvertisingIdClient");
            using var info = client.Call<NativeObject>("getAdvertisingIdInfo", activity);
            return info?.Call<string>("getId") ?? "";
        }
        catch (NativeException error)
        {
            EngineLog.Error($"Could not read the advertising id: {error.Message}");
            return "";
        }
    }
}
