using KyrraSDK.Interfaces;

namespace KyrraSDK.Bridge.PlayGames;

/// <summary>Forwards to the game's handler for the game-services sign-in.</summary>
public static class PlayGamesManager
{
    private static readonly PerHost<IPlayGamesManager> playGamesManager = new();

    public static void AssignHandler()
    {
        var container = KyrraSettings.Required.playGamesManager;
        EngineLog.Info("game maanger type is: " + container.GetInstance().GetType().Name);
        playGamesManager.Value = container.GetInstance();
    }

    public static void Init() => playGamesManager.Value.Init();

    public static void LoginGooglePlayGames(Action<bool> callback) => playGamesManager.Value.LoginGooglePlayGames(callback);

    public static void GetAuthCode(Action<bool, string?> callback) => playGamesManager.Value.GetAuthCode(callback);

    public static bool isLoggedIn() => playGamesManager.Value.isLoggedIn();
}
