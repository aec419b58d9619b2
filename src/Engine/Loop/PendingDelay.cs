using System.Threading;
using System.Threading.Tasks;

namespace Driftrow.Engine;

/// <summary>One awaited delay, which ends once: when its time comes or when it is cancelled.</summary>
/// <param name="beforeEnd">Called right before whoever waits goes on.</param>
internal sealed class PendingDelay(Action? beforeEnd)
{
    private readonly TaskCompletionSource source = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private int ended;

    public Task Task => source.Task;

    public void End(CancellationToken cancelled = default)
    {
        if (Interlocked.Exchange(ref ended, 1) != 0) return;
        beforeEnd?.Invoke();
        if (cancelled.IsCancellationRequested) source.SetCanceled(cancelled);
        else source.SetResult();
    }
}
