/*
 * Gives the client one contract for sending analytics events and for looking up remote parameters
 * by key.
 */
namespace KyrraSDK.Interfaces;

/// <summary>The game's analytics and remote config.</summary>
public interface IFirebaseManager
{
    void FetchRemoteValues();

    void TrackEvent(string evt, Dictionary<string, object>? data, bool isDiscord);

    (bool found, string value) GetRemoteParameter(string key);

    /// <summary>
    /// RemoteConfigsManager.GetReviewMode polls this before it reads its parameter.
    /// </summary>
    bool IsRemoteConfigReady();
}
