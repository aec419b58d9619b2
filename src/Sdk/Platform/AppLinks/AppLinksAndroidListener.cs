using Driftrow.Engine.Native;
using Norvella.Utility;

namespace Norvella.AppLinks.Android;

internal sealed class AppLinksAndroidListener() : NativeListener("com.norvella.applinks.AppLinksEventListener")
{
    /// <summary>Called by the native side on a background thread.</summary>
    public void OnNewIntentReceived() => ThreadUtility.ExecuteOnMainThread(AndroidAppLinksService.AppHasNewIntent);
}
