using System.Diagnostics;
using System.Threading;
using System.Threading.Tasks;

namespace Driftrow.Engine;

/// <summary>
/// Runs work on the thread pool and counts the items that are queued or running. Work suspended at an await is counted again when it
/// resumes through this context; ConfigureAwait(false) would bypass that.
/// </summary>
internal sealed class BackgroundWork : SynchronizationContext
{
    private readonly object syncRoot = new();
    private readonly Queue<(SendOrPostCallback Call, object? State)> deferred = new();
    private int activeCount;

    /// <summary>Whether posted work runs only inside <see cref="WaitUntilIdle"/>, one item at a time and in order.</summary>
    public bool IsSequential { get; set; }

    public Task Run(Func<Task> work)
    {
        var done = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        Post(
            async _ =>
            {
                try
                {
                    await work();
                }
                catch (Exception error)
                {
                    EngineLog.Exception(error, "Work in the background");
                }

                done.SetResult();
            },
            null
        );
        return done.Task;
    }

    public Task<T> Track<T>(Task<T> work)
    {
        if (work.IsCompleted)
            return work;
        var done = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        lock (syncRoot)
            activeCount++;
        work.ContinueWith(
            ended =>
            {
                // Completing posts the awaiting code to its context first, so the count never touches zero in between.
                done.SetFromTask(ended);
                CompleteItem();
            },
            TaskScheduler.Default
        );
        return done.Task;
    }

    public override void Post(SendOrPostCallback d, object? state)
    {
        lock (syncRoot)
        {
            if (IsSequential)
                deferred.Enqueue((d, state));
            else
                Start(d, state);
        }
    }

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Waits until no work is running.</summary>
    /// <returns>False if the wait timed out.</returns>
    public bool WaitUntilIdle(TimeSpan timeout)
    {
        var start = Stopwatch.GetTimestamp();
        lock (syncRoot)
        {
            while (activeCount > 0 || StartDeferred())
            {
                var remaining = timeout - Stopwatch.GetElapsedTime(start);
                if (remaining <= TimeSpan.Zero || !Monitor.Wait(syncRoot, remaining))
                    return activeCount == 0;
            }

            return true;
        }
    }

    private bool StartDeferred()
    {
        if (!deferred.TryDequeue(out var next))
            return false;
        Start(next.Call, next.State);
        return true;
    }

    private void Start(SendOrPostCallback call, object? state)
    {
        activeCount++;
        ThreadPool.QueueUserWorkItem(_ => RunItem(call, state));
    }

    private void RunItem(SendOrPostCallback call, object? state)
    {
        SetSynchronizationContext(this);
        try
        {
            call(state);
        }
        finally
        {
            SetSynchronizationContext(null);
            CompleteItem();
        }
    }

    private void CompleteItem()
    {
        lock (syncRoot)
        {
            activeCount--;
            Monitor.PulseAll(syncRoot);
        }
    }
}
