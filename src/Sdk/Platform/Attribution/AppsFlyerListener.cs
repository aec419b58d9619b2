/*
 * Turns the native SDK's callbacks into C# events. AppsFlyerSdk.InitSDK hands this component to
 * the native side, and AppsFlyerService subscribes to the events it needs. Each On method forwards
 * its text through Guard.Raise; only a deep link is parsed on the way.
 */
using Driftrow.Engine;

namespace Norvella.Attribution.AppsFlyer;

/// <summary>Receives the attribution provider's callbacks, which are invoked by method name on the main thread.</summary>
internal sealed class AppsFlyerListener : Component
{
    public event Action<string>? ConversionDataSuccess;

    public event Action<string>? ConversionDataFail;

    public event Action<string>? AppOpenAttribution;

    public event Action<string>? AppOpenAttributionFailure;

    public event Action<DeepLinkEvent>? DeepLinkReceived;

    /// <summary>
    /// Renaming an On method cuts off its callback without a compile error.
    /// </summary>
    public void OnConversionDataSuccess(string conversionData) => Guard.Raise(ConversionDataSuccess, conversionData);

    public void OnConversionDataFail(string error) => Guard.Raise(ConversionDataFail, error);

    public void OnAppOpenAttribution(string attributionData) => Guard.Raise(AppOpenAttribution, attributionData);

    public void OnAppOpenAttributionFailure(string error) => Guard.Raise(AppOpenAttributionFailure, error);

    public void OnDeepLinking(string response) => Guard.Raise(DeepLinkReceived, DeepLinkEvent.Parse(response));
}
