/*
 * Answers as if the player could not sign in, logging an error on each call. Callbacks run before
 * the method returns.
 */
using KyrraSDK.Interfaces;

/// <summary>A game-services handler that logs an error and fails.</summary>
public sealed class DummyPlayGamesManager : IPlayGamesManager
{
    public void Init() => LogNotImplemented();

    public void GetAuthCode(Action<bool, string?> callback)
    {
        LogNotImplemented();
        // The code is empty here but null when PlayGamesManager fails, so callers should test the
        // flag.
        callback(false, "");
    }

    public void LoginGooglePlayGames(Action<bool> callback)
    {
        LogNotImplemented();
        callback(false);
    }

    public bool isLoggedIn()
    {
        LogNotImplemented();
        return false;
    }

    public string GetUsername()
    {
        LogNotImplemented();
        return "NO GAME SERVICE";
    }

    private static void LogNotImplemented() => EngineLog.Error("No play games manager implemented, please implement one");
}
