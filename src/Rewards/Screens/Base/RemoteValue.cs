namespace KyrraSDK.UI;

/// <summary>Reads remote values through the game's handler.</summary>
public static class RemoteValue
{
    /// <summary>How long a screen waits before it asks again for a value that is not there.</summary>
    public const float RetrySeconds = 3;

    /// <summary>Null until the value is there. Readiness is checked first, since the handler answers "found" for any key.</summary>
    public static string? Find(string key) =>
        KyrraSettings.Analytics is var handler && handler.IsRemoteConfigReady() && handler.GetRemoteParameter(key) is (true, var value)
            ? value
            : null;
}
