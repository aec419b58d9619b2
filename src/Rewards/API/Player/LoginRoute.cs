namespace KyrraSDK.API.Player;

/// <summary>How the tokens in use were obtained.</summary>
public enum LoginRoute
{
    /// <summary>The tokens were stored in an earlier run, or there are none.</summary>
    StoredToken,
    RefreshToken,
    GameServices,
    TestPlayer,
    Device,
    Provider,
    Passcode,
}
