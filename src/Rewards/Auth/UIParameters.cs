namespace KyrraSDK.Auth;

/// <summary>The look of a provider's login button.</summary>
public class UIParameters
{
    public string providerIcon = "";
    public string buttonCol = "";
    public string buttonText = "";
}
