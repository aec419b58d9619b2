using System.Threading.Tasks;

namespace Driftrow.Engine;

/// <summary>
/// Runs background work that the host tracks. A manually stepped host waits for it between frames, so that simulated time never gets ahead
/// of it. The work may await <see cref="Clock.Delay(TimeSpan, System.Threading.CancellationToken)"/>.
/// </summary>
public static class Background
{
    public static Task Run(Action work) =>
        Run(() =>
        {
            work();
            return Task.CompletedTask;
        });

    /// <summary>Runs work on the thread pool; exceptions are logged.</summary>
    public static Task Run(Func<Task> work) => Host.Current.BackgroundWork.Run(work);

    /// <summary>Counts a task that runs elsewhere, such as socket I/O, as background work. It must not wait for the app's clock.</summary>
    public static Task<T> Track<T>(Task<T> work) => Host.Current.BackgroundWork.Track(work);
}
