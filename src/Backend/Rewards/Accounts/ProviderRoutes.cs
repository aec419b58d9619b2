using System.Buffers.Text;
using System.Text.Json;
using System.Web;
using Microsoft.AspNetCore.Http;

namespace Driftrow.Backend.Rewards;

/// <summary>The made-up identity providers' sign-in pages, and the identity service that trades their id tokens.</summary>
internal static class ProviderRoutes
{
    private static readonly TimeSpan ProofLifetime = TimeSpan.FromMinutes(10);

    public static void Map(RewardsRouter router)
    {
        router.Page("signin-{provider}", ShowPage);
        router.Form("signin-{provider}", SignIn);
        router.Post(RewardsAddresses.PagesPath + "identity/v1/accounts:signInWithIdp", TradeIdToken);
    }

    public static string PageOf(Provider provider) => $"{RewardsAddresses.Pages}signin-{provider.Slug}";

    /// <summary>An identity is written "provider:name".</summary>
    public static string NameIn(string identity) => identity.Split(':', 2)[1];

    /// <summary>Proofs of a sign-in go to this computer only.</summary>
    public static string CheckReturnAddress(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri)
        && uri is { Scheme: "http", IsLoopback: true, UserInfo: "", Query: "", Fragment: "" }
            ? uri.AbsoluteUri
            : throw RequestRefusedException.Invalid("A sign-in can only return to this computer.");

    private static IResult ShowPage(RewardsRequest request)
    {
        var provider = ProviderOf(request);
        CheckReturnAddress(request.Query("redirect_uri"));
        return Html.Page(
            $"Sign in with {provider.Name}",
            Html.Of(
                $"""
                <img src="pictures/{provider.Picture}" alt="">
                <p>{provider.Name} is made up and needs no password. The same name always leads to the same account.</p>
                <form method="post" action="">
                <input name="name" aria-label="Your name" placeholder="Your name" maxlength="{SessionRoutes.MaxNameLength}" required autofocus>
                <button>Sign in</button>
                </form>
                """
            )
        );
    }

    private static IResult SignIn(RewardsRequest request)
    {
        var provider = ProviderOf(request);
        var returnAddress = CheckReturnAddress(request.Query("redirect_uri"));
        var name = request.Text("name").Trim();
        if (name.Length is 0 or > SessionRoutes.MaxNameLength)
            throw RequestRefusedException.Invalid($"A name has 1 to {SessionRoutes.MaxNameLength} letters.");
        var identity = $"{provider.Slug}:{name}";
        if (provider.Flow != SignInFlow.IdentityService)
            return Results.Redirect($"{returnAddress}?code={request.Database.Issue(SecretKind.SignInCode, identity, ProofLifetime)}");
        var idToken = request.Database.Store(
            SecretKind.ProviderIdToken,
            IdToken(provider, name, request.Query("nonce")),
            identity,
            ProofLifetime
        );
        return Results.Redirect($"{returnAddress}#id_token={idToken}&access_token={RewardsDatabase.RandomToken()}");
    }

    /// <summary>It has the form of a JSON web token. Its last part is random: the identity service looks the token up.</summary>
    private static string IdToken(Provider provider, string name, string nonce)
    {
        static string Encode(object part) => Base64Url.EncodeToString(JsonSerializer.SerializeToUtf8Bytes(part));
        return $"{Encode(new { alg = "HS256", typ = "JWT" })}.{Encode(new { iss = $"{provider.Slug}.example", sub = name, nonce })}.{RewardsDatabase.RandomToken()}";
    }

    private static object TradeIdToken(RewardsRequest request)
    {
        if (request.Query("key") != request.Catalog.IdentityKey)
            throw RequestRefusedException.Forbidden("The API key is not valid.");
        var idToken = HttpUtility.ParseQueryString(request.Text("postBody"))["id_token"] ?? "";
        var identity =
            request.Database.Consume(SecretKind.ProviderIdToken, idToken)
            ?? throw RequestRefusedException.Unauthorized("The id token is not valid.");
        return new { idToken = request.Database.Issue(SecretKind.IdentityToken, identity, ProofLifetime) };
    }

    private static Provider ProviderOf(RewardsRequest request) =>
        request.Catalog.Providers.FirstOrDefault(p => p.Slug.Equals(request.Route("provider"), StringComparison.OrdinalIgnoreCase))
        ?? throw RequestRefusedException.NotFound("provider");
}
