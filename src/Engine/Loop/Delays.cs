using System.Threading;
using System.Threading.Tasks;

namespace Driftrow.Engine;

/// <summary>Awaited delays, ended by the frame loop so that they follow its clock.</summary>
internal sealed class Delays(FrameClock clock)
{
    private readonly PriorityQueue<PendingDelay, double> waiting = new();
    private readonly Lock guard = new();

    public Task Begin(TimeSpan length, CancellationToken cancel, Action? beforeEnd = null)
    {
        var delay = new PendingDelay(beforeEnd);
        if (length != Timeout.InfiniteTimeSpan)
        {
            lock (guard) waiting.Enqueue(delay, clock.Realtime + length.TotalSeconds);
        }

        if (cancel.CanBeCanceled)
        {
            var registration = cancel.Register(() => delay.End(cancel));
            delay.Task.ContinueWith(_ => registration.Dispose(), TaskScheduler.Default);
        }

        return delay.Task;
    }

    public void EndDue()
    {
        while (true)
        {
            PendingDelay? delay;
            lock (guard)
            {
                if (!waiting.TryPeek(out delay, out var due) || due > clock.Realtime + 1e-6) return;
                waiting.Dequeue();
            }

            delay.End();
        }
    }
}
