using KyrraSDK.Interfaces;

namespace KyrraSDK.Bridge;

/// <summary>Forwards events to the game's analytics handler.</summary>
public static class AnalyticsManager
{
    private static readonly PerHost<IFirebaseManager> firebaseManager = new();

    public static void AssignHandler(IFirebaseManager firebaseHandler) => firebaseManager.Value = firebaseHandler;

    public static void TrackEvent(string evt, Dictionary<string, object>? data) =>
        firebaseManager.Value.TrackEvent(evt, data, isDiscord: false);
}
