using System.Collections.Concurrent;
using System.Threading;

namespace Driftrow.Engine;

/// <summary>
/// The synchronisation context of the thread that runs the frames: awaits begun on that thread resume on it. A pump runs only the work
/// queued before it began, so one yield lasts one frame.
/// </summary>
public sealed class MainThread : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> queue = new();
    private readonly int threadId = Environment.CurrentManagedThreadId;

    /// <summary>The managed thread id of the main thread.</summary>
    public static int Id => Host.Current.MainThread.threadId;

    /// <summary>Whether the caller is on the main thread.</summary>
    public static bool IsCurrent => Host.Current.MainThread.IsOnThisThread;

    internal bool IsOnThisThread => threadId == Environment.CurrentManagedThreadId;

    /// <summary>Runs an action on the main thread, in a later pump.</summary>
    public static void Post(Action action) => Host.Current.MainThread.Post(static call => ((Action)call!)(), action);

    public override void Post(SendOrPostCallback d, object? state) => queue.Enqueue((d, state));

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (IsOnThisThread)
        {
            d(state);
            return;
        }

        using var done = new ManualResetEventSlim();
        Post(
            _ =>
            {
                try
                {
                    d(state);
                }
                finally
                {
                    done.Set();
                }
            },
            null
        );
        done.Wait();
    }

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>
    /// Installs this context until the result is disposed. A test runner installs its own context, and would wait forever for asynchronous
    /// work that the app began under it.
    /// </summary>
    internal ContextScope Enter()
    {
        var scope = new ContextScope(Current);
        SetSynchronizationContext(this);
        return scope;
    }

    internal void Pump()
    {
        for (var due = queue.Count; due > 0 && queue.TryDequeue(out var item); due--)
        {
            try
            {
                item.Call(item.State);
            }
            catch (Exception error)
            {
                EngineLog.Exception(error);
            }
        }
    }

    internal readonly struct ContextScope(SynchronizationContext? previous) : IDisposable
    {
        public void Dispose() => SetSynchronizationContext(previous);
    }
}
