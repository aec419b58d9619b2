using System.Threading.Tasks;

namespace Driftrow.Engine;

/// <summary>
/// Work on other threads that the host knows of. A host that is stepped by hand waits for it between two frames, so that
/// pushed time never outruns real work. Such work may await <see cref="Clock.Delay(TimeSpan, System.Threading.CancellationToken)"/>.
/// </summary>
public static class Background
{
    public static Task Run(Action work) =>
        Run(() =>
        {
            work();
            return Task.CompletedTask;
        });

    /// <summary>Runs work on another thread; what it throws is logged.</summary>
    public static Task Run(Func<Task> work) => Host.Current.BackgroundWork.Run(work);

    /// <summary>Counts a task that runs elsewhere, such as socket I/O, as background work. It must not wait for the app's clock.</summary>
    public static Task<T> Track<T>(Task<T> work) => Host.Current.BackgroundWork.Track(work);
}
