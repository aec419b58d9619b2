using System.Threading.Tasks;

namespace Driftrow.Engine;

/// <summary>Quit and focus handling of the running app.</summary>
public static class App
{
    /// <summary>Raised before the components' <see cref="Component.OnAppQuit"/>.</summary>
    public static event Action Quitting
    {
        add => Host.Current.Quitting += value;
        remove => Host.Current.Quitting -= value;
    }

    /// <summary>Raised when the window regains focus. An unfocused game keeps running, unlike one in the background.</summary>
    public static event Action FocusRegained
    {
        add => Host.Current.FocusRegained += value;
        remove => Host.Current.FocusRegained -= value;
    }

    /// <summary>Ends the app after this frame.</summary>
    public static void Quit() => Host.Current.RequestQuit();

    /// <summary>
    /// Call from a <see cref="Quitting"/> listener to keep scenes, preferences and the network open until the task ends or times out. Its
    /// awaits resume meanwhile, but no frame runs, so it must not wait for a timer.
    /// </summary>
    public static void DelayQuit(Task work, TimeSpan timeout) => Host.Current.DelayQuit(work, timeout);
}
