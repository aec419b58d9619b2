namespace KyrraSDK.UI;

/// <summary>Reads remote config values through the game's handler.</summary>
public static class RemoteValue
{
    /// <summary>Seconds that a screen waits before it retries a value that has not arrived.</summary>
    public const float RetrySeconds = 3;

    /// <summary>
    /// Returns a value, or null until the remote config has arrived. Readiness is checked first, because the handler reports any key as
    /// found.
    /// </summary>
    public static string? Find(string key) =>
        KyrraSettings.Analytics is var handler && handler.IsRemoteConfigReady() && handler.GetRemoteParameter(key) is (true, var value)
            ? value
            : null;
}
