/*
 * Wraps a callback-based fetch as a one-time operation with a status, events and a task. Start
 * runs the given action, and whoever receives the native answer later calls SignalSuccess or
 * SignalFail. TryEnd completes the task first, and its result decides whether the matching event
 * is raised.
 */
using System.Threading.Tasks;
using Driftrow.Engine;

namespace Norvella.Firebase;

/// <summary>One remote config fetch, shared by all callers that wait for it. Main thread only.</summary>
public sealed class FirebaseAsyncFetchOperation
{
    private readonly TaskCompletionSource<IReadOnlyDictionary<string, string>?> completion = new();
    private readonly Action fetch;

    /// <summary>
    /// Only stores the action, so callers can attach their event handlers before Start runs it.
    /// </summary>
    public FirebaseAsyncFetchOperation(Action fetch)
    {
        this.fetch = fetch;
        Log.InfoFormat("Created new {0}", nameof(FirebaseAsyncFetchOperation));
    }

    public event Action<IReadOnlyDictionary<string, string>>? Succeeded;

    public event Action? Failed;

    public event Action? Canceled;

    public FetchStatus Status { get; private set; }

    public bool IsRunning => Status == FetchStatus.Running;

    public bool IsCompleted => Status is FetchStatus.Success or FetchStatus.Fail or FetchStatus.Canceled;

    /// <summary>Completes with the values, or with null when the fetch failed or was cancelled.</summary>
    public Task<IReadOnlyDictionary<string, string>?> Task => completion.Task;

    /// <summary>Starts the fetch, unless it was already started.</summary>
    public void Start()
    {
        if (Status != FetchStatus.Ready)
            return;
        // The status changes before the call, because the fetch can fail within it. Set
        // afterwards, Running would overwrite Fail.
        SetStatus(FetchStatus.Running);
        fetch();
    }

    public void SignalSuccess(IReadOnlyDictionary<string, string> values)
    {
        if (TryEnd(FetchStatus.Success, values, nameof(SignalSuccess)))
            Guard.Raise(Succeeded, values);
    }

    public void SignalFail()
    {
        if (TryEnd(FetchStatus.Fail, null, nameof(SignalFail)))
            Guard.Raise(Failed);
    }

    /// <summary>
    /// Acts on a running fetch only. One that is still Ready, for example because it waits for
    /// consent, stays usable and can be started later.
    /// </summary>
    public void Cancel()
    {
        if (IsRunning)
            SignalCanceled();
    }

    private void SignalCanceled()
    {
        if (TryEnd(FetchStatus.Canceled, null, nameof(SignalCanceled)))
            Guard.Raise(Canceled);
    }

    /// <summary>
    /// TrySetResult returns true for the first signal only, so a late native answer after a
    /// cancellation raises no second event. Fail and Canceled both give the task a null result and
    /// differ only in the event.
    /// </summary>
    private bool TryEnd(FetchStatus status, IReadOnlyDictionary<string, string>? values, string signal)
    {
        Log.InfoFormat("{0} {1}.", nameof(FirebaseAsyncFetchOperation), signal);
        SetStatus(status);
        return completion.TrySetResult(values);
    }

    private void SetStatus(FetchStatus status)
    {
        Status = status;
        Log.InfoFormat("Fetching status change: '{0}'.", status);
    }
}
