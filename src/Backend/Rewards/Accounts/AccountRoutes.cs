/*
 * Signs players up and in, and sets their contact address. BeginLogin chooses the path by method:
 * it mails a passcode that VerifyPasscode redeems, returns the address of a provider's page, or
 * redeems an identity token at once. The page leads to a sign-in code, which the exchange route
 * redeems. Each successful path ends in FindOrCreateAccount and then SessionRoutes.IssueTokens, so
 * the client gets the same token pair however it logged in.
 */
namespace Driftrow.Backend.Rewards;

/// <summary>Routes for signing up and logging in, with an e-mail passcode or through an identity provider.</summary>
internal static class AccountRoutes
{
    /// <summary>
    /// Serves twice: as the value of "method" that selects the passcode login, and as the name of
    /// the field that holds the address.
    /// </summary>
    private const string EmailMethod = "kyrraId";
    /// <summary>
    /// Describe also sends this path to the client as the place to redeem a code, so route and
    /// configuration must stay equal.
    /// </summary>
    private const string ExchangePath = "auth/exchange";
    private const int MaxAddressLength = 254;

    public static void Map(RewardsRouter router)
    {
        router.Get("auth/getConfig", r => r.Catalog.Providers.Select(Describe));
        // Both routes create the account if needed, so a player who picks the wrong button can still log in.
        router.Post("auth/register", BeginLogin);
        router.Post("auth/login", BeginLogin);
        router.Post("auth/verifyOTP", VerifyPasscode);
        router.Post(ExchangePath, r => SignInByProvider(r, SecretKind.SignInCode, r.Text("code")));
        router.Post("linking/email", LinkEmail);
    }

    /// <summary>
    /// Tells the client how to start each provider's flow. For Platform, authUrl is the login
    /// route, which answers with the page's address; for the others it is the page itself.
    /// IdentityService returns an id token and therefore gets no exchange path, while the other
    /// flows return a code.
    /// </summary>
    private static object Describe(Provider provider) =>
        new
        {
            provider = provider.Name,
            authUrl = provider.Flow == SignInFlow.Platform ? RewardsAddresses.Api + "auth/login" : ProviderRoutes.PageOf(provider),
            oAuthClientID = "driftrow",
            requiresDeeplink = true,
            firebaseAuth = provider.Flow == SignInFlow.IdentityService,
            authResponseType = provider.Flow == SignInFlow.IdentityService ? "id_token" : "code",
            firebaseParameters = new { firebaseAuthURL = $"{provider.Slug}.example" },
            deeplinkParameters = new
            {
                deeplinkPrefix = $"/{provider.Slug}",
                deeplinkURLQueryName = "code",
                deeplinkRedirect = provider.Flow == SignInFlow.IdentityService ? "" : ExchangePath,
            },
            UIParameters = new
            {
                providerIcon = RewardsAddresses.Picture(provider.Picture),
                buttonCol = provider.Color,
                buttonText = provider.Name,
            },
            requestCustomParams = new { scope = "profile" },
        };

    private static object BeginLogin(RewardsRequest request)
    {
        var method = request.Text("method");
        if (method == EmailMethod)
            return SendPasscode(request);
        var provider =
            request.Catalog.Providers.FirstOrDefault(p => p.Name == method) ?? throw RequestRefusedException.NotFound("provider");
        // Only the Platform flow asks here for a page address. In any other flow the player has
        // already been to the page, and the client sends the resulting identity token.
        if (provider.Flow != SignInFlow.Platform)
            return SignInByProvider(request, SecretKind.IdentityToken, request.Text("token"));
        // Checked before it goes into the link, so a bad address is refused here and not first in
        // the browser.
        var returnAddress = ProviderRoutes.CheckReturnAddress(request.Text("redirect"));
        return new { url = $"{ProviderRoutes.PageOf(provider)}?redirect_uri={Uri.EscapeDataString(returnAddress)}" };
    }

    private static object SendPasscode(RewardsRequest request)
    {
        var address = ReadEmailAddress(request, EmailMethod);
        var code = request.Passcodes.Issue(address, request.Now);
        request.Mailbox.Deliver(new(address, "Your passcode", $"Type it into the game within {Passcodes.LifetimeMinutes} minutes.", code));
        return new { msg = "Passcode sent" };
    }

    private static object VerifyPasscode(RewardsRequest request)
    {
        var address = ReadEmailAddress(request, EmailMethod);
        // A wrong code leaves the passcode pending until the fifth failure, which discards it.
        // After that even the right code is refused, and the player must request a new one.
        if (!request.Passcodes.TryRedeem(address, request.Text("code"), request.Now))
            throw RequestRefusedException.Unauthorized("The passcode is not valid.");
        var player = FindOrCreateAccount(request, SecretKind.Email, address);
        // Fills only an empty address, so a contact address set through linking/email survives
        // later logins.
        if (player.Email == "")
            player.Email = address;
        return SessionRoutes.IssueTokens(request, player);
    }

    private static object SignInByProvider(RewardsRequest request, SecretKind kind, string credential)
    {
        var identity =
            request.Database.Consume(kind, credential) ?? throw RequestRefusedException.Unauthorized("The sign-in is not valid.");
        // Lower case makes "slug:Ann" and "slug:ann" one account. The name below is taken from the
        // unchanged identity, so it keeps its capitals.
        var player = FindOrCreateAccount(request, SecretKind.ProviderAccount, identity.ToLowerInvariant());
        // Only the default name is replaced, so a name the player chose is not overwritten at the
        // next login.
        if (player.Name == request.Catalog.DefaultPlayerName)
            player.Name = ProviderRoutes.NameIn(identity);
        return SessionRoutes.IssueTokens(request, player);
    }

    /// <summary>
    /// Finds or creates the account for a login. An unknown login is linked to the caller, who keeps all points, even if the caller has an
    /// account: the response to the first sign-up may have been lost, or its page may still be open in the browser.
    /// </summary>
    private static Player FindOrCreateAccount(RewardsRequest request, SecretKind kind, string login)
    {
        // A login that is already known returns its own player. The caller is then ignored, and
        // the two players are not merged.
        var player = SessionRoutes.FindOrAdd(request, kind, login, request.Caller);
        player.HasAccount = true;
        return player;
    }

    /// <summary>Sets the player's contact address. The address is not verified, so it cannot be used to log in.</summary>
    private static object LinkEmail(RewardsRequest request)
    {
        var player = request.Account;
        var address = ReadEmailAddress(request, "email");
        // The player's own login address passes, because owner and player are then the same.
        if (request.Database.Find(SecretKind.Email, address) is { } owner && owner != player.Id)
            throw RequestRefusedException.Conflict("The address belongs to another account.");
        player.Email = address;
        return SessionRoutes.Describe(player);
    }

    private static string ReadEmailAddress(RewardsRequest request, string key)
    {
        // Issuing and redeeming a passcode both look it up by this form, so a capital letter or a
        // trailing space does not separate them. The length is checked after trimming.
        var address = request.Text(key).Trim().ToLowerInvariant();
        var isValid = address.Length <= MaxAddressLength && address.Contains('@') && address.Contains('.') && !address.Any(char.IsControl);
        return isValid ? address : throw RequestRefusedException.Invalid("That is not an email address.");
    }
}
