using System.Collections.Concurrent;
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;

namespace Norvella.Utility;

/// <summary>Dispatches callbacks to the main thread, where the frame host runs the queue once a frame.</summary>
public static class ThreadUtility
{
    private static readonly PerHost<Dispatcher> current = new(() => new Dispatcher());

    public static bool IsMainThread => Environment.CurrentManagedThreadId == current.Value.MainThreadId;

    /// <summary>
    /// Records the calling thread as the main thread; called before the first scene. The default is the engine's main thread.
    /// </summary>
    public static void SetMainThreadId() => current.Value.MainThreadId = Environment.CurrentManagedThreadId;

    /// <summary>
    /// Runs a callback on the main thread: immediately if called there, otherwise in the next frame after the update handlers.
    /// </summary>
    public static void ExecuteOnMainThread(Action? callback)
    {
        if (callback == null)
            return;
        var dispatcher = current.Value;
        if (!IsMainThread)
        {
            dispatcher.Awaiting.Enqueue(callback);
            return;
        }

        if (!dispatcher.WasDispatched)
        {
            Log.Warning(
                "The main thread dispatcher method was never called. Make sure that ThreadUtility.InvokeAwaitingCallbacks is invoked "
                    + "or that the frame host service is installed."
            );
        }

        callback();
    }

    /// <summary>Runs the queued callbacks. Callbacks queued meanwhile wait for the next call.</summary>
    public static void InvokeAwaitingCallbacks()
    {
        var dispatcher = current.Value;
        dispatcher.WasDispatched = true;
        for (var due = dispatcher.Awaiting.Count; due > 0 && dispatcher.Awaiting.TryDequeue(out var callback); due--)
        {
            Guard.Run(callback, callback.Target);
        }
    }

    /// <summary>Runs a function on a thread of its own.</summary>
    /// <param name="target">The function to run; its exceptions are logged.</param>
    /// <param name="callback">Called afterwards on the same thread.</param>
    public static Thread RunMethodInThread(Action? target, Action? callback = null) =>
        Start(
            target?.Method.Name,
            target == null
                ? null
                : () =>
                {
                    target();
                    return Task.CompletedTask;
                },
            callback
        );

    /// <inheritdoc cref="RunMethodInThread"/>
    public static Thread RunMethodInThreadAsync(Func<Task>? target, Action? callback = null) =>
        Start(target?.Method.Name, target, callback);

    private static Thread Start(string? name, Func<Task>? target, Action? callback)
    {
        var thread = new Thread(() => Run(name, target, callback)) { Name = name, IsBackground = true };
        thread.Start();
        return thread;
    }

    private static void Run(string? name, Func<Task>? target, Action? callback)
    {
        if (target == null)
        {
            Log.Error("Target method passed to the thread is null");
            return;
        }

        Log.InfoFormat("[Thread / {0}] Started", name);
        var result = "Success";
        try
        {
            target().GetAwaiter().GetResult();
        }
        catch (OperationCanceledException)
        {
            result = "Async task cancelled.";
        }
        catch (Exception error)
        {
            Log.ErrorFormat("Exception while executing thread:\n{0}", error);
            result = "Unexpected error";
        }

        Log.InfoFormat("[Thread / {0}] Result: {1}", name, result);
        Guard.Raise(callback);
    }

    private sealed class Dispatcher
    {
        public ConcurrentQueue<Action> Awaiting { get; } = new();

        public bool WasDispatched { get; set; }

        public int MainThreadId { get; set; } = MainThread.Id;
    }
}
