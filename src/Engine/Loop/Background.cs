using System.Threading;
using System.Threading.Tasks;

namespace Driftrow.Engine;

/// <summary>
/// Work on other threads that the host knows of. A host that is stepped by hand waits for it between two frames, so that
/// pushed time never outruns real work.
/// </summary>
public static class Background
{
    public static Task Run(Action work) => Run(() =>
    {
        work();
        return Task.CompletedTask;
    });

    /// <summary>Runs work on another thread; what it throws is logged.</summary>
    public static Task Run(Func<Task> work) => Host.Current.BackgroundWork.Run(work);

    /// <summary>Lets such work wait for a time of the host's clock.</summary>
    public static Task Rest(TimeSpan length, CancellationToken cancel = default) => Host.Current.BackgroundWork.Rest(length, cancel);
}
