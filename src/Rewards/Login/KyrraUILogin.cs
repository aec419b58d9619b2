namespace KyrraSDK.UI;

/// <summary>The login screen.</summary>
public sealed class KyrraUILogin : BaseUIScreen
{
    public static KyrraUILogin? instance => SceneSingle<KyrraUILogin>.Current;
}
