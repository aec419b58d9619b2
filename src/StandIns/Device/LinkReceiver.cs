using Driftrow.Engine.Native;

namespace Driftrow.StandIns.Device;

/// <summary>Receives links that open the app, at its start or while it runs.</summary>
public sealed partial class LinkReceiver(Activity activity)
{
    private NativeListener? listener;

    /// <summary>The app's activity, which holds the intent of the latest link.</summary>
    public Activity Activity { get; } = activity;

    public LinkReceiver GetInstance() => this;

    public void SetCallbackListener(NativeListener newListener) => listener = newListener;

    /// <summary>Opens the app by a link, as a browser does.</summary>
    public void Open(string link)
    {
        Activity.Intent = new Intent("android.intent.action.VIEW", link);
        if (listener is { } target)
            NativeReply.After(0, () => target.InvokeCallback("OnNewIntentReceived"));
    }
}
