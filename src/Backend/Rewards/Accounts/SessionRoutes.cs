namespace Driftrow.Backend.Rewards;

/// <summary>Routes for automatic logins, token refresh and the player's profile.</summary>
internal static class SessionRoutes
{
    public const int MaxNameLength = 40;
    private const string TestCode = "test-user";

    public static void Map(RewardsRouter router)
    {
        router.Post("auth/googlePlay", r => IssueTokens(r, FindOrAdd(r, SecretKind.GameServices, GameServicesPlayer(r))));
        router.Post("auth/googlePlay/integrity", LinkDeviceToGameServices);
        router.Get("auth/googlePlay/test", r => IssueTokens(r, FindOrAdd(r, SecretKind.GameServices, TestCode)));
        router.Post("auth/integrity", r => IssueTokens(r, FindOrAdd(r, SecretKind.Device, r.Text("integrityToken"))));
        router.Post("users/refreshToken", Refresh);
        router.Get("users/me", r => Describe(r.Player));
        router.Patch("users/me", Rename);
        router.Delete("users/me", r => r.Database.DeletePlayer(r.Player));
    }

    /// <summary>Issues an access token and a refresh token: the response to every successful login.</summary>
    public static object IssueTokens(RewardsRequest request, Player player) =>
        new
        {
            accessToken = request.Database.Issue(SecretKind.AccessToken, player.Id),
            refreshToken = request.Database.Issue(SecretKind.RefreshToken, player.Id),
        };

    public static object Describe(Player player) =>
        new
        {
            id = player.Id,
            balance = player.Balance,
            email = player.Email,
            primaryEmail = player.Email,
            name = player.Name,
            role = player.HasAccount ? "USER" : "GUEST",
        };

    /// <summary>
    /// Returns the player linked to a login. An unknown login is linked to <paramref name="fallback"/>, or else to a new guest.
    /// </summary>
    public static Player FindOrAdd(RewardsRequest request, SecretKind kind, string login, Player? fallback = null)
    {
        if (request.Database.FindPlayer(kind, login) is { } known)
            return known;
        var player = fallback ?? request.Database.AddPlayer(request.Catalog.DefaultPlayerName);
        request.Database.Store(kind, login, player.Id);
        return player;
    }

    /// <summary>
    /// Extracts the player id from a game-services auth code of the form "games.player.nonce", whose nonce changes every time.
    /// </summary>
    private static string GameServicesPlayer(RewardsRequest request) =>
        request.Text("code").Split('.') is ["games", var player, _] ? player : request.Text("code");

    private static object LinkDeviceToGameServices(RewardsRequest request)
    {
        var onDevice = request.Database.FindPlayer(SecretKind.Device, request.Text("integrityToken"));
        return IssueTokens(request, FindOrAdd(request, SecretKind.GameServices, GameServicesPlayer(request), onDevice));
    }

    private static object Refresh(RewardsRequest request)
    {
        var token = request.Text("refreshToken");
        var player =
            request.Database.FindPlayer(SecretKind.RefreshToken, token)
            ?? throw RequestRefusedException.Unauthorized("The refresh token is not valid.");
        request.Database.Consume(SecretKind.RefreshToken, token);
        return IssueTokens(request, player);
    }

    private static object Rename(RewardsRequest request)
    {
        var player = request.Player;
        player.Name = request.OptionalText("name") is { Length: <= MaxNameLength } name
            ? name
            : throw RequestRefusedException.Invalid($"A name has at most {MaxNameLength} letters.");
        return Describe(player);
    }
}
