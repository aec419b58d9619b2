using Driftrow.Engine.Native;

namespace Norvella.Advertisements.AlMax;

/// <summary>Receives the mediation plug-in's callbacks. The plug-in calls these methods by name on the main thread.</summary>
internal sealed class AlMaxListener() : NativeListener("AppLovinMaxListener")
{
    public void OnInitialized() => AlMaxSdk.TellInitialized();

    public void OnAdEvent(string format, string happening, string unitId, NativeObject? info) =>
        FormatOf(format).Tell(happening, unitId, AlMaxAdInfo.Read(info));

    public void OnLoadFailed(string format, string unitId, NativeObject? error) =>
        FormatOf(format).TellLoadFailed(unitId, AlMaxErrorInfo.Read(error));

    public void OnReward(string format, string unitId, string label, NativeObject? info) =>
        FormatOf(format).TellReward(unitId, label, AlMaxAdInfo.Read(info));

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
