using KyrraSDK.Auth;
using KyrraSDK.Bridge.PlayGames;
using KyrraSDK.UI;

namespace KyrraSDK.API.Player;

// The automatic login. It loads the user with the stored token; if that fails, it requests new tokens by refresh token, game services and
// device, in this order. With new tokens it starts again, to load the user with them.
public static partial class PlayerAPI
{
    /// <summary>Seconds after which a login that could not get the user record is repeated.</summary>
    private const float RetrySeconds = 35;

    /// <summary>Seconds that the login waits for the game services, which may never respond.</summary>
    private const float GameServicesTimeout = 20;

    /// <summary>
    /// Unanswered game-services logins after which a player without a stored login becomes a guest. Until then it may be one who has
    /// reinstalled the game.
    /// </summary>
    private const int MaxUnansweredLogins = 4;

    private static bool HasNewTokens => state.Value.Tokens == TokenState.New;

    private static LoginRoute GameServicesRoute => KyrraSettings._DevMode ? LoginRoute.TestPlayer : LoginRoute.GameServices;

    /// <summary>Logs in without asking the player, as soon as the API is reachable.</summary>
    public static void LoginUser()
    {
        ConnectionManager.onConnectedAPI -= LoginUser;
        if (ConnectionManager.IsOnline)
        {
            RunLoginChain(LoginRoute.StoredToken);
            return;
        }

        Track("Login_No_Connection");
        ConnectionManager.onConnectedAPI += LoginUser;
    }

    public static void LoginRefreshToken() => RunLoginChain(LoginRoute.RefreshToken);

    public static void LoginPlayGames() => RunLoginChain(GameServicesRoute);

    public static void LoginAppCheck() => RunLoginChain(LoginRoute.Device);

    /// <summary>Runs the automatic login from a route, unless it is already running, and repeats it later if no user was loaded.</summary>
    private static async void RunLoginChain(LoginRoute firstRoute)
    {
        if (state.Value.IsChainRunning)
            return;
        state.Value.IsChainRunning = true;
        // A failure after a confirmed login is no reason to log in again.
        if (state.Value.Tokens != TokenState.Confirmed)
            state.Value.Tokens = TokenState.Unconfirmed;
        try
        {
            await TryRoutes(firstRoute);
        }
        finally
        {
            state.Value.IsChainRunning = false;
        }

        if (HasNewTokens)
            LoginUser();
        else if (state.Value.Tokens != TokenState.Confirmed)
            RetryLater();
    }

    private static void RetryLater()
    {
        if (state.Value.IsRetryScheduled)
            return;
        state.Value.IsRetryScheduled = true;
        CInvoker.InvokeDelayed(
            static () =>
            {
                state.Value.IsRetryScheduled = false;
                if (state.Value.Tokens != TokenState.Confirmed)
                    LoginUser();
            },
            RetrySeconds
        );
    }

    /// <summary>
    /// Tries one route after another until one succeeds or none is left. If the player signs in manually during a request, its response is
    /// ignored, because it must not replace the tokens of that sign-in.
    /// </summary>
    private static async Task TryRoutes(LoginRoute firstRoute)
    {
        LoginRoute? route = firstRoute;
        if (route == LoginRoute.StoredToken)
        {
            var user = await FetchUser();
            route = HasNewTokens ? null : HandleUser(user);
        }

        while (route is { } current && IsNeeded(current))
        {
            var response = await RequestTokens(current);
            route = HasNewTokens ? null : HandleResponse(current, response);
        }
    }

    private static bool IsNeeded(LoginRoute route) =>
        route switch
        {
            LoginRoute.RefreshToken => state.Value.Tokens != TokenState.Confirmed && refreshToken.Length > 0,
            // The game services can still take over a login by device.
            LoginRoute.GameServices or LoginRoute.TestPlayer => state.Value.Tokens != TokenState.Confirmed || isAppCheckLogin,
            _ => true,
        };

    /// <summary>Returns the user that the stored access token belongs to, or null if the request failed.</summary>
    private static async Task<User?> FetchUser()
    {
        var fetched = new TaskCompletionSource<User?>();
        UserDataManager.WhenRefreshable<User>(() =>
            UserDataManager.RefreshData<User>(onRefreshed: (_, user) => fetched.SetResult(user), requireLogin: false)
        );
        var user = await fetched.Task;
        EngineLog.Info($"success: {user != null}");
        return user;
    }

    /// <returns>The route to try next; null when the user was loaded.</returns>
    private static LoginRoute? HandleUser(User? user)
    {
        if (user != null)
            CompleteLogin(user);
        if (!state.Value.IsListening)
            state.Value.IsListening = UserDataManager.ListenForData<User>(OnRefresh, first: true);
        if (user != null)
            return null;
        return refreshToken.Length > 0 ? LoginRoute.RefreshToken : GameServicesRoute;
    }

    private static void CompleteLogin(User user)
    {
        isLoggedIn = true;
        currentUser = user;
        state.Value.Tokens = TokenState.Confirmed;
        UserDataManager.ReplaceOutdated();
        UserDataManager.RefreshData<AvatarGetCurrent>();
        UserDataManager.RefreshWhenAllowed<PiggyBankGet>();
        UserDataManager.RefreshDefaults();
        Guard.Raise(state.Value.LoggedIn);
        _ = ScreenDiscordSignIn.instance?.RefreshNewDay();
    }

    /// <summary>Requests new tokens by one route. Returns null if the game services gave no code to request them with.</summary>
    private static async Task<WebResponse?> RequestTokens(LoginRoute route)
    {
        switch (route)
        {
            case LoginRoute.RefreshToken:
                DebugLog.Write("access token failed, trying refresh");
                return await UserDataManager.PostAsync(new RefreshAccessToken_Post(), null, updateDefaults: false);
            case LoginRoute.GameServices:
                DebugLog.Write("trying play games login...");
                return await RequestByGameServices();
            case LoginRoute.TestPlayer:
                DebugLog.Write("trying play games login...");
                return await UserDataManager.GetAsync(new GooglePlayTestGet(), null, updateDefaults: false);
            default:
                EngineLog.Info("Trying the device login");
                return await RequestByDevice();
        }
    }

    private static async Task<WebResponse?> RequestByGameServices()
    {
        if (await RequestAuthCode() is not { Length: > 0 } authCode)
            return null;
        var login = new PE_Login_Post(authCode, await IntegrityToken.Request(""), isAppCheckLogin);
        return await UserDataManager.PostAsync(login, null, updateDefaults: true);
    }

    /// <summary>Returns the game services' code, or null when they have none or do not respond in time.</summary>
    private static Task<string?> RequestAuthCode()
    {
        // The sign-in may open a dialog, which a repeated login must not open again.
        if (state.Value.HasAskedGameServices && !PlayGamesManager.isLoggedIn())
            return Task.FromResult<string?>(null);
        state.Value.HasAskedGameServices = true;
        var code = new TaskCompletionSource<string?>();
        PlayGamesManager.GetAuthCode((success, text) => code.TrySetResult(success ? text : null));
        CInvoker.InvokeDelayed(() => code.TrySetResult(null), GameServicesTimeout);
        return code.Task;
    }

    private static async Task<WebResponse> RequestByDevice()
    {
        var token = await IntegrityToken.Request("");
        if (token.Length == 0)
            return new WebResponse();
        var body = JsonBody.Of(JsonBody.GameId, ("code", token), ("integrityToken", token));
        return await RequestHandler.DoPost("auth/integrity", body, 20);
    }

    /// <summary>Stores the tokens of a route's response.</summary>
    /// <returns>The route to try next; null when there are new tokens, or when the login has to wait for its repetition.</returns>
    private static LoginRoute? HandleResponse(LoginRoute route, WebResponse? response)
    {
        if (response == null || !StoreTokens(response, route))
            return RouteAfterFailure(route, response);
        if (route == LoginRoute.RefreshToken)
        {
            DebugLog.Write("got new tokens, retrying login");
            return null;
        }

        isLoggedIn = true;
        if (route == LoginRoute.GameServices)
            Track("Play_Games_Login");
        else if (route == LoginRoute.Device)
            Track("App_Check_Login");
        return null;
    }

    private static LoginRoute? RouteAfterFailure(LoginRoute route, WebResponse? response)
    {
        switch (route)
        {
            // The tokens may still be valid, and another login may belong to a different player. The chain is repeated later.
            case LoginRoute.RefreshToken when response is { WasUnanswered: true } or { WasRefused: true }:
                return null;
            case LoginRoute.RefreshToken:
                DebugLog.Write("failed to get new tokens, retrying login via play games");
                if (response is { WasUnauthorized: true })
                    state.Value.Tokens = TokenState.Rejected;
                return GameServicesRoute;
            case LoginRoute.GameServices:
                return RouteAfterGameServices(response);
            case LoginRoute.TestPlayer:
                EngineLog.Error("Play Games Test server code Login Failed");
                return null;
            default:
                EngineLog.Info("The device login failed");
                Guard.Raise(state.Value.FailedLogin);
                return null;
        }
    }

    private static LoginRoute? RouteAfterGameServices(WebResponse? response)
    {
        if (response != null)
        {
            Track("Play_Games_Login_Failed");
            if (isAppCheckLogin)
                KyrraUIMessage.instance?.Hide(false);
        }

        EngineLog.Error("Play Games server code Login Failed");
        if (MayLogInByDevice(response))
            return LoginRoute.Device;
        if (state.Value.Tokens != TokenState.Confirmed)
            Guard.Raise(state.Value.FailedLogin);
        return null;
    }

    /// <summary>Whether the device may log in the player after the game services could not. It knows only those whom it has logged in.</summary>
    private static bool MayLogInByDevice(WebResponse? response)
    {
        // Repeat a device login only when its tokens are unusable: their key file is lost, or the platform rejected them.
        if (isAppCheckLogin)
            return accessToken.Length == 0 || state.Value.Tokens == TokenState.Rejected;
        // Any other returning player would silently become a new guest. The login is repeated later, and they can also sign in manually.
        if (HasStoredLogin)
            return false;
        return response is not { WasUnanswered: true } || ++state.Value.UnansweredLogins >= MaxUnansweredLogins;
    }

    private static void Track(string name) => KyrraSettings.Analytics.TrackEvent(name, [], isDiscord: false);
}
