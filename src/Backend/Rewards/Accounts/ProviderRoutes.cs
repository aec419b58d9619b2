/*
 * Plays the identity providers: a page asks for a name, and SignIn turns it into a credential for
 * the identity "slug:name" and redirects the browser back to the client. Most of the state lies in
 * the request database, where each credential is stored under its own kind. A sign-in code goes
 * straight to AccountRoutes. An id token must first pass through ExchangeIdToken, which swaps it
 * for the identity token that AccountRoutes accepts.
 */
using System.Buffers.Text;
using System.Text.Json;
using System.Web;
using Microsoft.AspNetCore.Http;

namespace Driftrow.Backend.Rewards;

/// <summary>
/// Routes for the simulated identity providers' sign-in pages, and for the identity service that exchanges their id tokens.
/// </summary>
internal static class ProviderRoutes
{
    /// <summary>
    /// Counts anew for each credential, so an identity token gets its own ten minutes however old
    /// the id token was.
    /// </summary>
    private static readonly TimeSpan credentialLifetime = TimeSpan.FromMinutes(10);

    public static void Map(RewardsRouter router)
    {
        router.Page("signin-{provider}", ShowPage);
        router.Form("signin-{provider}", SignIn);
        router.Post(RewardsAddresses.PagesPath + "identity/v1/accounts:signInWithIdp", ExchangeIdToken);
    }

    public static string PageOf(Provider provider) => $"{RewardsAddresses.Pages}signin-{provider.Slug}";

    /// <summary>Returns the user name from an identity of the form "provider:name".</summary>
    public static string NameIn(string identity) => identity.Split(':', 2)[1];

    /// <summary>Rejects any return address that is not a loopback URL, so sign-in codes and tokens never leave this computer.</summary>
    public static string CheckReturnAddress(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri)
        && uri is { Scheme: "http", IsLoopback: true, UserInfo: "", Query: "", Fragment: "" }
            ? uri.AbsoluteUri
            : throw RequestRefusedException.Invalid("A sign-in can only return to this computer.");

    private static IResult ShowPage(RewardsRequest request)
    {
        var provider = ProviderOf(request);
        // Called only for its exception, so a bad address is refused before the player types a
        // name. The form's empty action posts to the page's own address, which carries
        // redirect_uri and nonce on to SignIn.
        CheckReturnAddress(request.Query("redirect_uri"));
        return Html.Page(
            $"Sign in with {provider.Name}",
            Html.Of(
                $"""
                <img src="pictures/{provider.Picture}" alt="">
                <p>{provider.Name} is made up and needs no password. The same name always leads to the same account.</p>
                <form method="post" action="">
                <input name="name" aria-label="Your name" placeholder="Your name"
                    maxlength="{SessionRoutes.MaxNameLength}" required autofocus>
                <button>Sign in</button>
                </form>
                """
            )
        );
    }

    private static IResult SignIn(RewardsRequest request)
    {
        var provider = ProviderOf(request);
        // Checked again, because a form can be posted without the page having been shown.
        var returnAddress = CheckReturnAddress(request.Query("redirect_uri"));
        var name = request.Text("name").Trim();
        // Trimming comes first, so a name of spaces counts as empty. The page's maxlength binds
        // only the browser.
        if (name.Length is 0 or > SessionRoutes.MaxNameLength)
            throw RequestRefusedException.Invalid($"A name has 1 to {SessionRoutes.MaxNameLength} letters.");
        // The slug keeps equal names at two providers apart. A name may contain a colon, since
        // NameIn splits only at the first: "slug:a:b" gives "a:b".
        var identity = $"{provider.Slug}:{name}";
        // CheckReturnAddress allows no query or fragment, so "?code=" or "#id_token=" can simply
        // be appended.
        if (provider.Flow != SignInFlow.IdentityService)
            return Results.Redirect($"{returnAddress}?code={request.Database.Issue(SecretKind.SignInCode, identity, credentialLifetime)}");
        // Stored under its own text, because ExchangeIdToken finds the identity by looking up the
        // whole token and does not read the payload.
        var idToken = request.Database.Store(
            SecretKind.ProviderIdToken,
            CreateIdToken(provider, name, request.Query("nonce")),
            identity,
            credentialLifetime
        );
        return Results.Redirect($"{returnAddress}#id_token={idToken}&access_token={RewardsDatabase.RandomToken()}");
    }

    /// <summary>
    /// Creates an id token in JWT format. The signature is random, because the identity service looks the token up instead of verifying it.
    /// </summary>
    private static string CreateIdToken(Provider provider, string name, string nonce)
    {
        // Base64Url leaves out padding and the characters "+" and "/", as the JWT format requires.
        static string Encode(object part) => Base64Url.EncodeToString(JsonSerializer.SerializeToUtf8Bytes(part));
        var header = Encode(new { alg = "HS256", typ = "JWT" });
        var payload = Encode(
            new
            {
                iss = $"{provider.Slug}.example",
                sub = name,
                nonce,
            }
        );
        return $"{header}.{payload}.{RewardsDatabase.RandomToken()}";
    }

    private static object ExchangeIdToken(RewardsRequest request)
    {
        // The key is checked before the token is consumed, so a request with a wrong key never
        // reaches the token.
        if (request.Query("key") != request.Catalog.IdentityKey)
            throw RequestRefusedException.Forbidden("The API key is not valid.");
        // postBody is a form-encoded text inside the request, such as "id_token=abc&x=y", so it
        // needs parsing of its own.
        var idToken = HttpUtility.ParseQueryString(request.Text("postBody"))["id_token"] ?? "";
        var identity =
            request.Database.Consume(SecretKind.ProviderIdToken, idToken)
            ?? throw RequestRefusedException.Unauthorized("The id token is not valid.");
        return new { idToken = request.Database.Issue(SecretKind.IdentityToken, identity, credentialLifetime) };
    }

    private static Provider ProviderOf(RewardsRequest request) =>
        request.Catalog.Providers.FirstOrDefault(p => p.Slug.Equals(request.Route("provider"), StringComparison.OrdinalIgnoreCase))
        ?? throw RequestRefusedException.NotFound("provider");
}
