using System.Collections.Concurrent;

namespace Driftrow.Engine.Desktop.Gpu;

/// <summary>
/// Copies on the graphics processor whose data was dropped. The garbage collector finds them on its own thread; they
/// can be freed only on the one that draws.
/// </summary>
internal static class GpuDisposalQueue
{
    private static readonly ConcurrentQueue<Action> Waiting = new();

    public static void Add(Action free) => Waiting.Enqueue(free);

    public static void Free()
    {
        while (Waiting.TryDequeue(out var free))
            free();
    }
}
