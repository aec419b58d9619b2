namespace Norvella.Firebase;

/// <summary>Remote values as the backend writes them; the phone reads them for the app.</summary>
public sealed class FirebaseRemoteConfigResponse
{
    public Dictionary<string, string> entries = [];
}
