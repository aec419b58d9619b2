using System.Collections.Concurrent;

namespace Driftrow.Engine.Desktop.Gpu;

/// <summary>
/// Queues the release of GPU resources. Finalizers run on the garbage collector's thread, but GPU resources can only be freed on the render
/// thread.
/// </summary>
internal static class GpuDisposalQueue
{
    private static readonly ConcurrentQueue<Action> pending = new();

    public static void Add(Action free) => pending.Enqueue(free);

    public static void Free()
    {
        while (pending.TryDequeue(out var free))
            free();
    }
}
