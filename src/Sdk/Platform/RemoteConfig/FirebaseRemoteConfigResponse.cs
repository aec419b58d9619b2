namespace Norvella.Firebase;

/// <summary>A set of remote values by key. The SDK itself does not use this type; it is published for the app.</summary>
public sealed class FirebaseRemoteConfigResponse
{
    public Dictionary<string, string> entries = [];
}
