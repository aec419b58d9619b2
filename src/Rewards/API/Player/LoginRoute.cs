namespace KyrraSDK.API.Player;

/// <summary>How the tokens in use were obtained.</summary>
public enum LoginRoute
{
    /// <summary>In an earlier run, or not at all.</summary>
    StoredToken,
    RefreshToken,
    GameServices,
    TestPlayer,
    Device,
    Provider,
    Passcode,
}
