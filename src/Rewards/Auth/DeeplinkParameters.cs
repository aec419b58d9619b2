namespace KyrraSDK.Auth;

/// <summary>How the return link of a provider is recognised and passed on.</summary>
public class DeeplinkParameters
{
    public string deeplinkPrefix = "";

    /// <summary>The link's parameters that go to the platform, separated by commas.</summary>
    public string deeplinkURLQueryName = "";

    /// <summary>The API path that receives them.</summary>
    public string deeplinkRedirect = "";
}
