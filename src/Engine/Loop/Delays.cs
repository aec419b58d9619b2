/*
 * Queues a task source per finite delay, ordered by due time on the real clock, which Host.Step
 * advances before it calls CompleteDue.
 */
using System.Threading;
using System.Threading.Tasks;

namespace Driftrow.Engine;

/// <summary>The pending awaitable delays. The frame loop completes them, so they follow its clock.</summary>
internal sealed class Delays(FrameClock clock)
{
    private readonly PriorityQueue<TaskCompletionSource, double> waiting = new();
    private readonly Lock syncRoot = new();

    public Task Begin(TimeSpan length, CancellationToken cancel)
    {
        if (cancel.IsCancellationRequested)
            return Task.FromCanceled(cancel);
        var source = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        // An infinite delay is never queued, so only cancellation can end it.
        if (length != Timeout.InfiniteTimeSpan)
        {
            lock (syncRoot)
                waiting.Enqueue(source, clock.Realtime + length.TotalSeconds);
        }

        if (cancel.CanBeCanceled)
        {
            var registration = cancel.Register(() => source.TrySetCanceled(cancel));
            source.Task.ContinueWith(_ => registration.Dispose(), TaskScheduler.Default);
        }

        return source.Task;
    }

    public void CompleteDue()
    {
        while (true)
        {
            TaskCompletionSource? source;
            lock (syncRoot)
            {
                // Thirty steps of 1/30 s may sum to just under 1; the tolerance still completes a
                // one-second delay on the thirtieth.
                if (!waiting.TryPeek(out source, out var due) || due > clock.Realtime + 1e-6)
                    return;
                waiting.Dequeue();
            }

            // A cancelled source stays queued until due; TrySetResult then does nothing, where
            // SetResult would throw.
            source.TrySetResult();
        }
    }
}
