using System.Threading;
using Driftrow.Engine.Native;

namespace Driftrow.StandIns.WebViews;

/// <summary>
/// Sends a web view's events to its listener, in order and from a worker thread. Events are queued until a listener is set.
/// </summary>
internal sealed class WebViewEvents
{
    private readonly Queue<(string AdId, string EventId, string Data)> pendingEvents = new();
    private readonly Lock queueLock = new();
    private NativeListener? listener;

    public void SetListener(NativeListener newListener)
    {
        lock (queueLock)
            listener = newListener;
        NativeReply.After(0, Deliver);
    }

    public void Send(string adId, string eventId, string data = "")
    {
        lock (queueLock)
            pendingEvents.Enqueue((adId, eventId, data));
        NativeReply.After(0, Deliver);
    }

    public void Send(string adId, string eventId, bool data) => Send(adId, eventId, data ? "true" : "false");

    private void Deliver()
    {
        lock (queueLock)
        {
            while (listener != null && pendingEvents.TryDequeue(out var next))
                listener.InvokeCallback("OnAdEventReceived", next.AdId, next.EventId, next.Data);
        }
    }
}
