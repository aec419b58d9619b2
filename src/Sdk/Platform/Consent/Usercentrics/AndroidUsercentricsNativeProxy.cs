/*
 * Passes requests for the consent dialog to a Java singleton and turns its answer into a
 * ConsentViewResult. A show method stores its callback and hands over this object as the listener;
 * the native side later calls ResponseReceived or ResponseFailed, which move to the main thread
 * and run the stored callback. There is a single callback field, so a second show replaces the
 * callback of the first, and callers have to keep to one request at a time.
 */
using Driftrow.Engine.Native;
using Norvella.Serialization.Json;
using Norvella.Utility;

namespace Norvella.Privacy.Usercentrics;

/// <summary>Calls the consent platform over the native bridge, and is called back by it.</summary>
internal sealed class AndroidUsercentricsNativeProxy() : NativeListener("com.norvella.privacy.usercentrics.engineproxy.EngineProxyListener")
{
    private const string JavaClass = "com.norvella.privacy.usercentrics.CoreUsercentrics";

    /// <summary>
    /// Null until the first show call; a response that comes before that is only logged.
    /// </summary>
    private Action<ConsentViewResult>? showCallback;

    private static UsercentricsConfigNode Settings => Core.Config.GetConfigNode<UsercentricsConfigNode>(UsercentricsConfigNode.ConfigKey);

    public void ShowFirstLayerIfNeeded(Action<ConsentViewResult> callback)
    {
        LogCall(nameof(ShowFirstLayerIfNeeded));
        var settings = Settings;
        // Stored before the native call, because the response may arrive while that call is still
        // running.
        showCallback = callback;
        // The layout crosses the bridge as its number, so the enum's numeric values are part of
        // the contract with the Java method.
        Call("showFirstLayerIfNeeded", this, settings.shouldPauseEngine, (int)settings.popupLayout, settings.forcePopupDisplay);
    }

    public void ShowSecondLayer(Action<ConsentViewResult> callback)
    {
        LogCall(nameof(ShowSecondLayer));
        showCallback = callback;
        Call("showSecondLayer", this, Settings.shouldPauseEngine);
    }

    public void ReinitializeConsent()
    {
        LogCall(nameof(ReinitializeConsent));
        Call("reinitialize", Settings.alternativeRuleSetId);
    }

    /// <summary>Called by the native side on a background thread.</summary>
    public void ResponseReceived(string response) => ThreadUtility.ExecuteOnMainThread(() => OnResponseReceived(response));

    /// <inheritdoc cref="ResponseReceived"/>
    public void ResponseFailed(string errorMessage) => ThreadUtility.ExecuteOnMainThread(() => OnResponseFailed(errorMessage));

    /// <summary>
    /// Fetches the singleton anew for every call and releases both bridge objects on return.
    /// </summary>
    private static void Call(string method, params object?[] arguments)
    {
        using var platform = NativeBridge.Open(JavaClass);
        using var instance = platform.Call<NativeObject>("getInstance")!;
        instance.Call(method, arguments);
    }

    private void OnResponseReceived(string text)
    {
        LogCall(nameof(OnResponseReceived));
        Log.Info(text);
        ConsentViewResult result;
        try
        {
            // A null from the deserializer becomes an empty response, and so a successful result
            // without consents.
            var response = Json.DeserializeFromString<UsercentricsResponse>(text) ?? new UsercentricsResponse();
            Log.InfoFormat("shouldCollectConsent: {0} count: {1}", response.shouldCollectConsent, response.consents?.Count ?? 0);
            result = response.ToResult();
        }
        catch (InvalidJsonFormatException error)
        {
            // Callers wait for consent without a timeout, so an invalid response must still complete the request.
            OnResponseFailed(error.Message);
            // OnResponseFailed has already completed the request, and there is no result to pass
            // on.
            return;
        }

        showCallback?.Invoke(result);
    }

    private void OnResponseFailed(string errorMessage)
    {
        Log.ErrorFormat("{0}::{1} Error message: {2}", GetType().Name, nameof(OnResponseFailed), errorMessage);
        showCallback?.Invoke(new ConsentViewResult(errorMessage));
    }

    private void LogCall(string method) => Log.InfoFormat("{0}::{1}", GetType().Name, method);
}
