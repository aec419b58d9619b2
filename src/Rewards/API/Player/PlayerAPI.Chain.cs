using KyrraSDK.Auth;
using KyrraSDK.Bridge.PlayGames;
using KyrraSDK.UI;

namespace KyrraSDK.API.Player;

// The automatic login: stored token, refresh token, game services, device. Each step falls through to the next.
public static partial class PlayerAPI
{
    private const string GameServicesFailed = "Play Games server code Login Failed";

    /// <summary>Seconds after which a login that could not get the user record is repeated.</summary>
    private const float RetrySeconds = 35;

    /// <summary>Seconds that the login waits for the game services, which may never respond.</summary>
    private const float GameServicesTimeout = 20;

    /// <summary>
    /// Whether the player signed in manually while an automatic step was waiting. The step must not replace those tokens.
    /// </summary>
    private static bool IsSuperseded => state.Value.HasUncheckedTokens;

    /// <summary>Logs in without asking the player, as soon as the API is reachable.</summary>
    public static void LoginUser()
    {
        ConnectionManager.onConnectedAPI -= LoginUser;
        if (ConnectionManager.IsOnline)
        {
            RunLoginChain(TryStoredToken);
            return;
        }

        Track("Login_No_Connection");
        ConnectionManager.onConnectedAPI += LoginUser;
    }

    public static void LoginRefreshToken() => RunLoginChain(TryRefreshToken);

    public static void LoginPlayGames() => RunLoginChain(static () => TryGameServices());

    public static void LoginAppCheck() => RunLoginChain(TryDevice);

    /// <summary>
    /// Runs the automatic login from a step, unless one is already running. Tokens stored meanwhile are verified afterwards.
    /// </summary>
    private static async void RunLoginChain(Func<Task> firstStep)
    {
        if (state.Value.IsChainRunning)
            return;
        state.Value.IsChainRunning = true;
        state.Value.HasUncheckedTokens = false;
        try
        {
            await firstStep();
        }
        finally
        {
            state.Value.IsChainRunning = false;
        }

        if (state.Value.HasUncheckedTokens)
            LoginUser();
        else if (!state.Value.IsLoginConfirmed)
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
                if (!state.Value.IsLoginConfirmed)
                    LoginUser();
            },
            RetrySeconds
        );
    }

    private static async Task TryStoredToken()
    {
        var user = await FetchUser();
        EngineLog.Info($"success: {user != null}");
        if (IsSuperseded)
            return;
        if (user != null)
            CompleteLogin(user);
        ListenForUser();
        if (user == null)
            await (refreshToken.Length > 0 ? TryRefreshToken() : TryGameServices());
    }

    private static Task<User?> FetchUser()
    {
        var fetched = new TaskCompletionSource<User?>();
        UserDataManager.WhenRefreshable<User>(() =>
            UserDataManager.RefreshData<User>(onRefreshed: (_, user) => fetched.SetResult(user), requireLogin: false)
        );
        return fetched.Task;
    }

    private static void CompleteLogin(User user)
    {
        isLoggedIn = true;
        currentUser = user;
        state.Value.IsLoginConfirmed = true;
        UserDataManager.RefreshData<AvatarGetCurrent>();
        UserDataManager.RefreshWhenAllowed<PiggyBankGet>();
        UserDataManager.RefreshDefaults();
        Guard.Raise(state.Value.LoggedIn);
        _ = ScreenDiscordSignIn.instance?.RefreshNewDay();
    }

    private static void ListenForUser()
    {
        if (!state.Value.IsListening)
            state.Value.IsListening = UserDataManager.ListenForData<User>(OnRefresh, first: true);
    }

    private static async Task TryRefreshToken()
    {
        if (isLoggedIn || refreshToken.Length == 0)
            return;
        DebugLog.Write("access token failed, trying refresh");
        var result = await UserDataManager.PostAsync(new RefreshAccessToken_Post(), null, updateDefaults: false);
        if (IsSuperseded)
            return;
        if (StoreTokens(result, LoginRoute.RefreshToken))
        {
            DebugLog.Write("got new tokens, retrying login");
            return;
        }

        // The tokens may still be valid, and another login may belong to a different player. The chain is repeated later.
        if (result.WasUnanswered || result.WasRefused)
            return;
        DebugLog.Write("failed to get new tokens, retrying login via play games");
        await TryGameServices(tokensWereRejected: result.WasUnauthorized);
    }

    private static async Task TryGameServices(bool tokensWereRejected = false)
    {
        if (isLoggedIn && !isAppCheckLogin)
            return;
        DebugLog.Write("trying play games login...");
        if (KyrraSettings._DevMode)
        {
            await TryTestPlayer();
            return;
        }

        if (await RequestAuthCode() is { Length: > 0 } authCode)
            await PostAuthCode(authCode);
        if (state.Value.HasUncheckedTokens)
            return;
        EngineLog.Error(GameServicesFailed);
        // Repeat a device login only when its tokens are unusable: their key file is lost, or the platform rejected them.
        if (!isAppCheckLogin || accessToken.Length == 0 || tokensWereRejected)
            await TryDevice();
        else if (!isLoggedIn)
            Guard.Raise(state.Value.FailedLogin);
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

    private static async Task PostAuthCode(string authCode)
    {
        var login = new PE_Login_Post(authCode, await IntegrityToken.Request(""), isAppCheckLogin);
        var result = await UserDataManager.PostAsync(login, null, updateDefaults: true);
        if (IsSuperseded)
            return;
        if (StoreTokens(result, LoginRoute.GameServices))
        {
            isLoggedIn = true;
            Track("Play_Games_Login");
            return;
        }

        Track("Play_Games_Login_Failed");
        if (isAppCheckLogin)
            KyrraUIMessage.instance?.Hide(false);
    }

    private static async Task TryTestPlayer()
    {
        var result = await UserDataManager.GetAsync(new GooglePlayTestGet(), null, updateDefaults: false);
        if (IsSuperseded)
            return;
        if (StoreTokens(result, LoginRoute.TestPlayer))
            isLoggedIn = true;
        else
            EngineLog.Error("Play Games Test server code Login Failed");
    }

    private static async Task TryDevice()
    {
        EngineLog.Info("Trying the device login");
        var token = await IntegrityToken.Request("");
        var result =
            token.Length == 0
                ? new WebResponse()
                : await RequestHandler.DoPost(
                    "auth/integrity",
                    JsonBody.Of(JsonBody.GameId, ("code", token), ("integrityToken", token)),
                    20
                );
        if (IsSuperseded)
            return;
        if (StoreTokens(result, LoginRoute.Device))
        {
            Track("App_Check_Login");
            isLoggedIn = true;
            return;
        }

        EngineLog.Info("The device login failed");
        Guard.Raise(state.Value.FailedLogin);
    }

    private static void Track(string name) => KyrraSettings.Analytics.TrackEvent(name, [], isDiscord: false);
}
