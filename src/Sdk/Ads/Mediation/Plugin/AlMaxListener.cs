/*
 * Turns the plug-in's callbacks into events of the format objects. AlMaxSdk.InitializeSdk hands an
 * instance to the plug-in; each ad callback then finds its format with FormatOf, reads the native
 * object into a managed one and raises the event there.
 */
using Driftrow.Engine.Native;

namespace Norvella.Advertisements.AlMax;

/// <summary>Receives the mediation plug-in's callbacks. The plug-in calls these methods by name on the main thread.</summary>
internal sealed class AlMaxListener() : NativeListener("AppLovinMaxListener")
{
    public void OnInitialized() => AlMaxSdk.RaiseInitialized();

    public void OnAdEvent(string format, string eventName, string unitId, NativeObject? info) =>
        FormatOf(format).RaiseEvent(eventName, unitId, AlMaxAdInfo.Read(info));

    public void OnLoadFailed(string format, string unitId, NativeObject? error) =>
        FormatOf(format).RaiseLoadFailed(unitId, AlMaxErrorInfo.Read(error));

    public void OnReward(string format, string unitId, string label, NativeObject? info) =>
        FormatOf(format).RaiseRewardReceived(unitId, label, AlMaxAdInfo.Read(info));

    /// <summary>
    /// These names must match the ones given to the format objects in AlMaxSdk.State. An unknown
    /// format throws, while an unknown event name is only logged.
    /// </summary>
    private static AlMaxFormat FormatOf(string format) =>
        format switch
        {
            "banner" => AlMaxSdk.Banner,
            "interstitial" => AlMaxSdk.Interstitial,
            "rewarded" => AlMaxSdk.Rewarded,
            "appOpen" => AlMaxSdk.AppOpen,
            _ => throw new ArgumentOutOfRangeException(nameof(format), format, null),
        };
}
