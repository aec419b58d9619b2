namespace KyrraSDK.Settings;

/// <summary>Which deployment of the rewards platform the client talks to.</summary>
public enum Environment
{
    TESTING = 0,
    DEVELOPMENT = 1,
    PRODUCTION = 2,
}
