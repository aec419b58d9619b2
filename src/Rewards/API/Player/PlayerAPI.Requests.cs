using KyrraSDK.Auth;
using KyrraSDK.Bridge.PlayGames;

namespace KyrraSDK.API.Player;

// The requests of the automatic login. They change nothing; the chain decides what their responses are used for.
public static partial class PlayerAPI
{
    /// <summary>Seconds that the login waits for the game services, which may never respond.</summary>
    private const float GameServicesTimeout = 20;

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
}
