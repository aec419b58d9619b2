/*
 * Shows one banner through a native view that all banners share. BannerController creates the
 * instance and keeps it by id; Show hands the page and creative to the view, and the view's
 * answers come back through BannerController.HandleAdEvent, which calls Click, OnBannerExecuted or
 * DestroyInternal. The first call to the view initializes it, and the event listener is registered
 * before the first banner is shown. Success leads to the impression, failure to clean-up of the
 * cached files.
 */
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.Serialization.Json;

namespace Norvella.CrossPromo;

/// <summary>A cross-promotion banner, drawn by the native banner web view.</summary>
public sealed class Banner : IAd
{
    private const string View = "WebViewBanner";

    private static readonly PerHost<bool> isViewInitialized = new();
    private static readonly PerHost<AndroidCallbackHandler?> callbackHandler = new();

    private readonly string identifier;
    private readonly string? localHostAssetUrl;
    private readonly string? localContentAssetUrl;
    private DisplayedAdInfo currentlyDisplayedAdInfo;
    private bool isDestroyed;
    private bool impressionTracked;

    internal Banner(string id, string? hostPath, string? creativePath, DisplayedAdInfo info)
    {
        identifier = id;
        localHostAssetUrl = hostPath;
        localContentAssetUrl = creativePath;
        currentlyDisplayedAdInfo = info;
    }

    public event Action? Shown;

    public event Action? Hidden;

    public event Action? ShowFailed;

    public event Action? Clicked;

    /// <summary>
    /// Boxes a copy, so flags set through the returned object do not change this banner.
    /// </summary>
    public IAdInfo DisplayedAdInfo => currentlyDisplayedAdInfo;

    private static CrossPromoService Service => CrossPromoService.Current!;

    /// <summary>
    /// Only sends the request. Shown is raised later, when the view's "shown" event reaches
    /// OnBannerExecuted.
    /// </summary>
    public void Show()
    {
        if (!AdUsage.CheckNotDestroyed(isDestroyed))
            return;
        if (Service.IsFullscreenAdCurrentlyDisplayed())
        {
            Log.Warning("[CP] Attempted to show a banner on top of a fullscreen ad. Cannot show a banner over the fullscreen ad.");
            ShowFailed?.Invoke();
            return;
        }

        var contents = Json.SerializeToString(
            new Dictionary<string, string> { [WebViewBridge.AssetPathKey] = "file://" + localContentAssetUrl }
        );
        Log.Info($"[CP] Show banner with id {identifier}. Host asset {localHostAssetUrl}. Contents:{contents}.");
        if (callbackHandler.Value == null)
        {
            var handler = new AndroidCallbackHandler(BannerController.HandleAdEvent);
            CallView("SetAdEventListener", handler);
            // Stored after the call, so if registration throws, the next Show tries again.
            callbackHandler.Value = handler;
        }

        CallView("ShowBanner", identifier, localHostAssetUrl, contents);
    }

    public void Click() => _ = ClickAsync();

    /// <summary>
    /// The call carries no id and acts on whatever banner the view holds. Hidden is raised here,
    /// since the controller merely logs the view's "hidden" event.
    /// </summary>
    public void Hide()
    {
        Log.Info("[CP] Hide banner");
        CallView("HideBanner");
        Hidden?.Invoke();
    }

    public void Destroy()
    {
        isDestroyed = true;
        Unload();
    }

    public void Impress()
    {
        if (impressionTracked)
            return;
        // Set before the service runs, so a repeated call cannot count the impression or advance
        // the queue twice.
        impressionTracked = true;
        Service.ExecuteImpression(AdUnit.Banner, currentlyDisplayedAdInfo, doAdvanceQueue: true);
    }

    public void AddTrackingParam(string key, string value) => currentlyDisplayedAdInfo.TrackingEvents?.AddParameter(key, value);

    /// <summary>Removes the web view's banner; it holds one at a time.</summary>
    internal static void Unload() => CallView("UnloadBanner");

    /// <summary>Handles the web view's report on whether it could show the banner.</summary>
    internal void OnBannerExecuted(bool success)
    {
        if (success)
        {
            Impress();
            Shown?.Invoke();
        }
        else
        {
            // The rejected content and the deleted file keep the same broken creative from being
            // reused. Destroy then unloads the view and makes any later Show on this instance stop
            // at its first check.
            currentlyDisplayedAdInfo.adData?.RejectCurrentContent();
            CachedAdFiles.DeleteDamaged(localHostAssetUrl, localContentAssetUrl);
            ShowFailed?.Invoke();
            Destroy();
        }
    }

    /// <summary>Marks the banner as destroyed, but leaves the web view open, because another banner has taken it over.</summary>
    internal void DestroyInternal() => isDestroyed = true;

    private static void CallView(string method, params object?[] arguments)
    {
        if (!isViewInitialized.Value)
        {
            WebViewBridge.Call(View, "Initialize");
            isViewInitialized.Value = true;
        }

        WebViewBridge.Call(View, method, arguments);
    }

    private async Task ClickAsync()
    {
        try
        {
            Log.Info("CP Banner has been clicked.");
            // The service works on a copy of the struct, so its result must be stored here for the
            // next click to see it. Clicked follows even when the result is false, but not after
            // an exception, which has to be caught here because Click discards the task.
            currentlyDisplayedAdInfo.AlreadyClicked = await Service.ExecuteClickAsync(AdUnit.Banner, currentlyDisplayedAdInfo);
            Clicked?.Invoke();
        }
        catch (Exception error)
        {
            Log.Error($"[CP] Exception during click: {error}.");
        }
    }
}
