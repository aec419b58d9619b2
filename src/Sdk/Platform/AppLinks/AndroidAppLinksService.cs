/*
 * Finds the link in the activity's intent, at start and whenever the native listener reports a new
 * intent. Initialize registers that listener, publishes the instance and raises the launch event
 * if a link is found. Later intents reach the static AppHasNewIntent, which finds the service
 * through appLinksService and raises the background event. Events are raised only after
 * GetAppLinkFromIntent returns true, since AppLink may be null otherwise.
 */
using Driftrow.Engine;
using Driftrow.Engine.Native;

namespace Norvella.AppLinks.Android;

/// <summary>Reads links from the view intents of the app's activity.</summary>
public sealed class AndroidAppLinksService : AppLinksService
{
    public const string IntentActionView = "android.intent.action.VIEW";

    private const float RaiseDelaySeconds = 0.01f;

    private static readonly PerHost<AndroidAppLinksService?> appLinksService = new();

    public static void AppHasNewIntent()
    {
        if (appLinksService.Value is not { } service)
        {
            Log.Error("Application has new Intent, but App Links Service is not initialized.");
            return;
        }

        Log.Info("AndroidLinksService :: AppHasNewIntent");
        if (service.GetAppLinkFromIntent())
            service.OnOpenFromBackgroundWithAppLink();
    }

    protected override void Initialize()
    {
        using var linksClass = NativeBridge.Open("com.norvella.applinks.CoreAppLinks");
        using var links = linksClass.Call<NativeObject>("getInstance")!;
        links.Call("setCallbackListener", new AppLinksAndroidListener());
        appLinksService.Value = this;
        if (GetAppLinkFromIntent())
            OnLaunchAfterAppLink();
    }

    protected override void Deinitialize() => appLinksService.Value = null;

    /// <summary>
    /// Raised a moment later by the frame host; without a host the event isn't raised, though
    /// AppLink is already stored.
    /// </summary>
    protected override void OnOpenFromBackgroundWithAppLink() =>
        Core.FrameHost?.InvokeAfter(RaiseDelaySeconds, base.OnOpenFromBackgroundWithAppLink);

    private bool GetAppLinkFromIntent()
    {
        using var activity = NativeBridge.Open("android.app.Activity");
        using var intent = activity.Call<NativeObject>("getIntent");
        if (intent == null)
            return false;
        var action = intent.Call<string>("getAction");
        Log.InfoFormat("AndroidAppleLinksService :: GetAppIntent :: appLinkAction={0}", action);
        if (action != IntentActionView)
            return false;
        // A null data string is rejected by DecodeUniversalLink, which keeps the previous link.
        var data = intent.Call<string>("getDataString");
        Log.InfoFormat("AndroidAppleLinksService :: GetAppIntent :: appLinkData={0}", AppLinks.AppLink.Describe(data));
        return DecodeUniversalLink(data);
    }
}
