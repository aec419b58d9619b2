using Driftrow.Engine.Native;
using Norvella.Utility;

namespace Norvella.Advertisements.GoogleMobileAds;

/// <summary>Wraps the native mobile ads SDK. The SDK calls back on its own threads; the callbacks here run on the main thread.</summary>
internal static class MobileAdsSdk
{
    private const string ClassName = "GoogleMobileAds";

    public static void SetRequestConfiguration(IEnumerable<string> testDeviceIds) => Call("setTestDeviceIds", [testDeviceIds.ToArray()]);

    public static void Initialize(Action completed) => Call("initialize", new Completion((_, _) => completed()));

    /// <param name="closed">Receives the error, if there was one.</param>
    public static void OpenAdInspector(Action<string?> closed) => Call("openAdInspector", new Completion((_, error) => closed(error)));

    /// <param name="unitId">The ad unit.</param>
    /// <param name="completed">Receives the ad or an error.</param>
    public static void LoadAppOpenAd(string unitId, Action<AppOpenAd?, string?> completed) =>
        Call("loadAppOpenAd", unitId, new Completion((ad, error) => completed(ad == null ? null : new AppOpenAd(ad), error)));

    private static void Call(string method, params object?[] arguments)
    {
        using var sdk = NativeBridge.Open(ClassName);
        sdk.Call(method, arguments);
    }

    private sealed class Completion(Action<NativeObject?, string?> completed) : NativeListener("MobileAdsCompletionListener")
    {
        public void OnCompleted(NativeObject? result, string? error) => ThreadUtility.ExecuteOnMainThread(() => completed(result, error));
    }
}
