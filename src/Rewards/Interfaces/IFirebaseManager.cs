namespace KyrraSDK.Interfaces;

/// <summary>How the rewards client reports events.</summary>
public interface IFirebaseManager
{
    void TrackEvent(string evt, Dictionary<string, object>? data, bool isDiscord);
}
