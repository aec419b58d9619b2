using KyrraSDK.Interfaces;

/// <summary>Gives the rewards client the game's remote values, and sends its events to the platform and to the publisher.</summary>
public sealed class VXRemoteConfigsHandler : IFirebaseManager
{
    /// <summary>Does nothing: the game fetches its values at launch.</summary>
    public void FetchRemoteValues() { }

    public bool IsRemoteConfigReady() => SDKManager.RemoteConfig.isReady;

    /// <summary>Reports every key as found; a missing one has the empty text.</summary>
    public (bool found, string value) GetRemoteParameter(string key) => (true, SDKManager.RemoteConfig.GetParameter(key, ""));

    /// <summary>The platform gets the parameters only; the name goes to the publisher's analytics alone.</summary>
    public void TrackEvent(string evt, Dictionary<string, object>? data, bool isDiscord)
    {
        UserDataManager.Post(new FireEvent_Post(FireEvent_Post.EventType.PLAY_NATIVE_GAME, data, isDiscord), updateDefaults: false);
        SDKManager.Analytics.LogEvent(evt, data);
    }
}
