using KyrraSDK.Bridge.PlayGames;

namespace KyrraSDK.Bridge;

/// <summary>Creates the handlers configured in the settings and assigns them to the static managers.</summary>
public static class SDKBridge
{
    public static void Init()
    {
        var settings = KyrraSettings.Required;
        AdManager.AssignHandler(settings.adHandler.GetInstance());
        RemoteConfigsManager.AssignHandler(settings.firebaseManager.GetInstance());
        AnalyticsManager.AssignHandler(settings.firebaseManager.GetInstance());
        PlayGamesManager.AssignHandler();
        PlayGamesManager.Init();
        settings.adTrackingHandler.GetInstance().Init();
    }
}
