using System.Security.Cryptography;

namespace KyrraSDK.Auth;

/// <summary>One login provider, as the platform's configuration lists it.</summary>
public class AuthObject
{
    public string provider = "";

    /// <summary>The sign-in page's URL. If it is under the API's base URL, the platform starts the sign-in itself.</summary>
    public string authUrl = "";

    public string oAuthClientID = "";
    public bool requiresDeeplink;

    /// <summary>Whether the provider's credential must first be exchanged at the identity service.</summary>
    public bool firebaseAuth;

    public string authResponseType = "";
    public FirebaseParameters firebaseParameters = new();
    public DeeplinkParameters deeplinkParameters = new();
    public UIParameters UIParameters = new();

    /// <summary>Extra query parameters of the sign-in URL.</summary>
    [NonSerialized]
    public JsonNode requestCustomParams = JsonNode.NewObject();

    public bool isSignup;

    /// <summary>Where the browser returns to after the sign-in.</summary>
    public string ReturnUrl => KyrraSettings._DeeplinkURL + deeplinkParameters.deeplinkPrefix;

    public static string GenerateNonce() => Convert.ToBase64String(RandomNumberGenerator.GetBytes(16));

    /// <summary>The sign-in URL, with a new nonce. Providers expect its parameters without percent-encoding.</summary>
    public string getAuthURL()
    {
        List<string> parameters = [];
        if (oAuthClientID.Length > 0)
            parameters.Add("client_id=" + oAuthClientID);
        if (authResponseType.Length > 0)
            parameters.Add("response_type=" + authResponseType);
        if (requiresDeeplink)
            parameters.Add("redirect_uri=" + ReturnUrl);
        EngineLog.Info($"got auth object custom vals: {requestCustomParams.Count}");
        var nonce = GenerateNonce();
        BrowserSignIn.ExpectNonce(nonce);
        parameters.Add("nonce=" + nonce);
        parameters.AddRange(requestCustomParams.Keys.Select(key => $"{key}={requestCustomParams[key]?.AsText}"));
        var url = $"{authUrl}?{string.Join('&', parameters)}";
        EngineLog.Info("got full url: " + url);
        return url;
    }
}
