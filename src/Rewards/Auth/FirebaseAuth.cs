using System.Text;
using Driftrow.Engine.Web;
using Norvella;
using Norvella.AppLinks;

namespace KyrraSDK.Auth;

/// <summary>Handles the app link that ends a provider's sign-in, and exchanges its credential for tokens of the rewards platform.</summary>
public static class FirebaseAuth
{
    /// <summary>The identity service's web API key.</summary>
    public static string key => KyrraSettings.Required.identityKey;

    public static void Init()
    {
        ListenForLinks();
        // A restarted SDK has a new app link service.
        Core.InitializationSucceeded += ListenForLinks;
    }

    public static void AppOpenedWithAppLink(IAppLink link, AppOpenTrigger trigger)
    {
        // A link may contain other prefixes too, but only the provider that the player chose may sign in.
        var providers = KyrraSettings.authObjects?.list.FindAll(provider =>
            provider.requiresDeeplink && provider.deeplinkParameters.deeplinkPrefix == BrowserSignIn.PendingPrefix
        );
        if (providers is not { Count: > 0 })
            return;
        // Tokens may come in the fragment, which is read like a query.
        var parameters = new AppLink(link.FullPath.Replace('#', '?'));
        var idToken = Read(parameters, "id_token");
        var accessToken = Read(parameters, "access_token");
        if (!BrowserSignIn.TryAccept(link.FullPath, idToken))
            return;
        foreach (var provider in providers)
        {
            if (provider.firebaseAuth)
                SignInWithIDP(
                    idToken,
                    provider.firebaseParameters.firebaseAuthURL,
                    accessToken,
                    provider.deeplinkParameters.deeplinkPrefix
                );
            else
                Forward(parameters, provider.deeplinkParameters);
        }
    }

    /// <summary>Exchanges a provider's credential for an id token at the identity service, and logs in with that token.</summary>
    public static void SignInWithIDP(string? idToken, string authURL, string? accessToken, string deeplinkPrefix)
    {
        var credential = idToken == null ? "" : $"id_token={Uri.EscapeDataString(idToken)}&";
        var payload = JsonBody.Of(
            ("postBody", $"{credential}access_token={Uri.EscapeDataString(accessToken ?? "")}&providerId={authURL}"),
            ("requestUri", KyrraSettings._DeeplinkURL + deeplinkPrefix),
            ("returnIdpCredential", true),
            ("returnSecureToken", true)
        );
        DoPost($"{KyrraSettings.Required.identityUrl}v1/accounts:signInWithIdp?key={key}", payload, OnIdentityResponse);
    }

    /// <summary>
    /// Sends a POST outside the rewards API, without bearer token or rate limit. If no response arrives, the callback is not called and the
    /// player is told that the sign-in failed.
    /// </summary>
    public static async void DoPost(string url, JsonNode payload, Action<bool, JsonNode> callback)
    {
        var call = RequestHandler.NewCall(url, "POST");
        call.Body = Encoding.UTF8.GetBytes(payload.ToString());
        await call.Send();
        if (call.Result is WebResult.ConnectionError or WebResult.DataError)
        {
            EngineLog.Warning($"The identity service did not answer: {call.Error}");
            PlayerAPI.ShowFailedSignIn();
            return;
        }

        var isReadable = JsonNode.TryParse(call.Text, out var result) && result != null;
        callback(isReadable && call.Status is >= 200 and < 300, result ?? JsonNode.NewObject());
    }

    /// <summary>The parameters between the first and the second "?" of a link, not decoded.</summary>
    /// <exception cref="ArgumentException">A key is repeated.</exception>
    public static Dictionary<string, string?> GetQueries(string link) =>
        link.Split('?') is [_, { Length: > 0 } query, ..]
            ? query
                .Split('&')
                .Select(static part => part.Split('='))
                .ToDictionary(static pair => pair[0], static pair => pair.ElementAtOrDefault(1))
            : [];

    private static void ListenForLinks()
    {
        if (Core.GetService<IAppLinksService>() is not { } links)
            return;
        links.AppOpenedWithAppLink -= AppOpenedWithAppLink;
        links.AppOpenedWithAppLink += AppOpenedWithAppLink;
    }

    private static string? Read(AppLink link, string name) => link.ParsedQuery.GetProperty(name);

    private static void OnIdentityResponse(bool success, JsonNode result)
    {
        if (!success)
        {
            EngineLog.Error($"firebase idp failed: {result}");
            PlayerAPI.ShowFailedSignIn();
        }
        else if (PlayerAPI.lastAuthUsed is { } provider)
        {
            var body = JsonBody.Of(("method", provider.provider), ("token", result["idToken"]?.AsText ?? ""), JsonBody.GameId);
            LogIn(provider.isSignup ? "auth/register" : "auth/login", body, 5);
        }
    }

    private static void Forward(AppLink link, DeeplinkParameters route)
    {
        if (route.deeplinkRedirect.Length == 0)
            return;
        var body = JsonNode.NewObject();
        foreach (var name in route.deeplinkURLQueryName.Split(','))
        {
            if (Read(link, name) is not { } value)
                return;
            body[name] = value;
        }

        LogIn(route.deeplinkRedirect, body, 3);
    }

    private static async void LogIn(string path, JsonNode body, int rateLimit)
    {
        var result = await RequestHandler.DoPost(path, body, rateLimit);
        if (PlayerAPI.StoreTokens(result, LoginRoute.Provider))
        {
            PlayerAPI.LoginUser();
            return;
        }

        EngineLog.Error($"server sign in failed: {result.response}");
        PlayerAPI.ShowFailedSignIn();
    }
}
