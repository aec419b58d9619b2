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

    /// <summary>Ends the app after this frame.</summary>
    public static void Quit() => Host.Current.AskToQuit();
}
