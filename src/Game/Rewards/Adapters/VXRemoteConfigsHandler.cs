using KyrraSDK.Interfaces;
using KyrraSDK.WebRequests;

/// <summary>
/// Provides the game's remote config to the rewards client, and sends the client's events to the rewards platform and the publisher's
/// analytics.
/// </summary>
public sealed class VXRemoteConfigsHandler : IFirebaseManager
{
    /// <summary>Does nothing: the game fetches its remote config at launch.</summary>
    public void FetchRemoteValues() { }

    public bool IsRemoteConfigReady() => SDKManager.RemoteConfig.isReady;

    /// <summary>Reports every key as found; the value of a missing key is the empty string.</summary>
    public (bool found, string value) GetRemoteParameter(string key) => (true, SDKManager.RemoteConfig.GetParameter(key, ""));

    /// <summary>Sends the parameters to the rewards platform, and the name and parameters to the publisher's analytics.</summary>
    public void TrackEvent(string evt, Dictionary<string, object>? data, bool isDiscord)
    {
        var report = new FireEvent_Post(FireEvent_Post.EventType.PLAY_NATIVE_GAME, data, isDiscord);
        RequestHandler.PostReport(report.GetRequestURL(), report.GetRequestBody());
        SDKManager.Analytics.LogEvent(evt, data);
    }
}
