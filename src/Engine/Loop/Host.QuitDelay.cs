using System.Threading.Tasks;

namespace Driftrow.Engine;

public sealed partial class Host
{
    private static readonly TimeSpan QuitPollInterval = TimeSpan.FromMilliseconds(10);

    private readonly List<(Task Work, TimeSpan Timeout)> workBeforeQuit = [];

    /// <inheritdoc cref="App.DelayQuit"/>
    public void DelayQuit(Task work, TimeSpan timeout) => workBeforeQuit.Add((work, timeout));

    private void FinishWorkBeforeQuit()
    {
        foreach (var (work, timeout) in workBeforeQuit.ToArray())
        {
            for (var polls = timeout / QuitPollInterval; polls > 0 && !work.IsCompleted; polls--)
            {
                // A manually stepped host waits for the work itself, so that the outcome does not depend on the machine's speed.
                if (Platform.Time is ManualTime)
                    BackgroundWork.WaitUntilIdle(TimeSpan.FromMinutes(1));
                else
                    Task.WaitAny([work], QuitPollInterval);
                MainThread.Pump();
            }

            if (work.Exception?.InnerException is { } error)
                EngineLog.Exception(error, "Work before quitting");
        }
    }
}
