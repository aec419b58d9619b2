using Driftrow.Engine;
using Driftrow.Engine.Native;

namespace Driftrow.StandIns.Device;

/// <summary>Receives links that open the app, at its start or while it runs.</summary>
public sealed class LinkReceiver(Activity activity)
{
    private NativeListener? listener;
    private LoopbackListener? loopback;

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

    /// <summary>
    /// Starts listening for links from the browser, replacing any earlier listener. No link scheme is registered with the desktop, so a
    /// sign-in in the browser returns to a loopback address.
    /// </summary>
    /// <param name="address">A loopback address; port 0 takes any free port.</param>
    /// <returns>The address that links have to begin with.</returns>
    public string StartListening(string address)
    {
        StopListening();
        var mainThread = System.Threading.SynchronizationContext.Current!;
        loopback = new LoopbackListener(new Uri(address).Port, link => mainThread.Post(_ => Open(link), null));
        App.Quitting += StopListening;
        return loopback.Address;
    }

    public void StopListening()
    {
        App.Quitting -= StopListening;
        loopback?.Dispose();
        loopback = null;
    }
}
