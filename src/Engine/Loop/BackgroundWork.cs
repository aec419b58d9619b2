using System.Diagnostics;
using System.Threading;
using System.Threading.Tasks;

namespace Driftrow.Engine;

/// <summary>Counts the work on other threads that is neither done nor waiting for the clock.</summary>
internal sealed class BackgroundWork(Delays delays)
{
    private readonly object guard = new();
    private int busy;

    public Task Run(Func<Task> work)
    {
        Enter();
        return Task.Run(async () =>
        {
            try
            {
                await work();
            }
            catch (Exception error)
            {
                EngineLog.Exception(error, "Work in the background");
            }
            finally
            {
                Leave();
            }
        });
    }

    public async Task Rest(TimeSpan length, CancellationToken cancel)
    {
        // The work counts again before it goes on, or a frame could slip in between.
        var end = delays.Begin(length, cancel, beforeEnd: Enter);
        Leave();
        await end.ConfigureAwait(false);
    }

    /// <summary>Waits until no work is under way.</summary>
    /// <returns>Whether it came to rest in time.</returns>
    public bool Settle(TimeSpan atMost)
    {
        var start = Stopwatch.GetTimestamp();
        lock (guard)
        {
            while (busy > 0)
            {
                var left = atMost - Stopwatch.GetElapsedTime(start);
                if (left <= TimeSpan.Zero || !Monitor.Wait(guard, left)) return busy == 0;
            }

            return true;
        }
    }

    private void Enter()
    {
        lock (guard) busy++;
    }

    private void Leave()
    {
        lock (guard)
        {
            busy--;
            Monitor.PulseAll(guard);
        }
    }
}
