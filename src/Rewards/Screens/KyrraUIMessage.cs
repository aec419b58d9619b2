namespace KyrraSDK.UI;

/// <summary>The screen for confirmations and notices.</summary>
public sealed class KyrraUIMessage : BaseUIScreen
{
    public static KyrraUIMessage? instance => SceneSingle<KyrraUIMessage>.Current;
}
