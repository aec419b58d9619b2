namespace Norvella.Firebase;

/// <summary>The JSON format in which the backend sends remote values to the native side.</summary>
public sealed class FirebaseRemoteConfigResponse
{
    public Dictionary<string, string> entries = [];
}
