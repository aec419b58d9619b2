using KyrraSDK.Interfaces;

/// <summary>A game-services handler that logs an error and fails.</summary>
public sealed class DummyPlayGamesManager : IPlayGamesManager
{
    public void Init() => Complain();

    public void GetAuthCode(Action<bool, string?> callback)
    {
        Complain();
        callback(false, "");
    }

    public void LoginGooglePlayGames(Action<bool> callback)
    {
        Complain();
        callback(false);
    }

    public bool isLoggedIn()
    {
        Complain();
        return false;
    }

    public string GetUsername()
    {
        Complain();
        return "NO GAME SERVICE";
    }

    private static void Complain() => EngineLog.Error("No play games manager implemented, please implement one");
}
