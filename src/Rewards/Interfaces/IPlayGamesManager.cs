namespace KyrraSDK.Interfaces;

/// <summary>The sign-in of the device's game services.</summary>
public interface IPlayGamesManager
{
    void Init();

    /// <summary>Signs in if necessary and calls back once, with a code that a server can verify.</summary>
    void GetAuthCode(Action<bool, string?> callback);

    void LoginGooglePlayGames(Action<bool> callback);

    bool isLoggedIn();

    string GetUsername();
}
