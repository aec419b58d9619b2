using System.Threading.Tasks;

namespace Driftrow.Engine;

/// <summary>The end of the running app.</summary>
public static class App
{
    /// <summary>Raised before the quit steps of the components.</summary>
    public static event Action Quitting
    {
        add => Host.Current.Quitting += value;
        remove => Host.Current.Quitting -= value;
    }

    /// <summary>Raised when the player comes back from another window. The game has played on meanwhile, unlike in the background.</summary>
    public static event Action FocusRegained
    {
        add => Host.Current.FocusRegained += value;
        remove => Host.Current.FocusRegained -= value;
    }

    /// <summary>Ends the app after this frame.</summary>
    public static void Quit() => Host.Current.AskToQuit();

    /// <summary>
    /// For a listener of <see cref="Quitting"/>: keeps scenes, preferences and the network open until the work has ended or
    /// the time is up. Its awaits resume meanwhile, but no frame runs, so it must not wait for a timer.
    /// </summary>
    public static void DelayQuit(Task work, TimeSpan timeout) => Host.Current.DelayQuit(work, timeout);
}
