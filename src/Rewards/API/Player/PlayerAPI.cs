using KyrraSDK.Auth;
using KyrraSDK.UI;

namespace KyrraSDK.API.Player;

/// <summary>The player's identity on the rewards platform: tokens, the current user and the login methods.</summary>
public static partial class PlayerAPI
{
    private const string AccessTokenKey = "PlayKyrra.accessToken";
    private const string RefreshTokenKey = "PlayKyrra.refreshToken";
    private const int MaxTokenLength = 8192;

    private static readonly PerHost<State> state = new(static () => new State());

    /// <summary>Raised whenever the platform has confirmed the tokens of a login.</summary>
    public static event Action? onLoggedIn
    {
        add => state.Value.LoggedIn += value;
        remove => state.Value.LoggedIn -= value;
    }

    /// <summary>Raised when all automatic login methods have failed.</summary>
    public static event Action? onFailedLogin
    {
        add => state.Value.FailedLogin += value;
        remove => state.Value.FailedLogin -= value;
    }

    public static bool isLoggedIn
    {
        get => state.Value.IsLoggedIn;
        private set => state.Value.IsLoggedIn = value;
    }

    public static User? currentUser
    {
        get => state.Value.User;
        private set => state.Value.User = value;
    }

    /// <summary>The provider whose sign-in was started last in this run.</summary>
    public static AuthObject? lastAuthUsed
    {
        get => state.Value.LastAuth;
        private set => state.Value.LastAuth = value;
    }

    public static LoginRoute Route => state.Value.Route;

    /// <summary>How many logins have replaced the tokens in this run. Each may be that of another player.</summary>
    internal static int LoginCount => state.Value.LoginCount;

    /// <summary>Whether the player has an account on the platform and is not just a guest.</summary>
    public static bool hasKyrraID => currentUser?.role == "USER";

    public static string accessToken
    {
        get => state.Value.TokenStore.Read(AccessTokenKey).Replace("\"", "");
        set => state.Value.TokenStore.Write(AccessTokenKey, value);
    }

    public static string refreshToken
    {
        get => state.Value.TokenStore.Read(RefreshTokenKey).Replace("\"", "");
        set => state.Value.TokenStore.Write(RefreshTokenKey, value);
    }

    /// <summary>Whether the stored tokens belong to a login by device.</summary>
    public static bool isAppCheckLogin
    {
        get => Preferences.GetInt("PlayKyrra.isAppCheckLogin") == 1;
        set => Preferences.SetInt("PlayKyrra.isAppCheckLogin", value ? 1 : 0);
    }

    /// <summary>Whether there are tokens of an earlier login, even if they can no longer be decrypted.</summary>
    private static bool HasStoredLogin => Preferences.GetText(RefreshTokenKey).Length > 0;

    /// <summary>Stores the access and refresh tokens of a response. Call <see cref="LoginUser"/> afterwards to use them.</summary>
    /// <returns>False, with nothing changed, when the request failed or its response has no usable tokens.</returns>
    public static bool StoreTokens(WebResponse result, LoginRoute route)
    {
        var access = result.response["accessToken"];
        var refresh = result.response["refreshToken"];
        if (!result.success || !IsToken(access) || !IsToken(refresh))
            return false;
        refreshToken = refresh!.AsText;
        accessToken = access!.AsText;
        if (route != LoginRoute.RefreshToken)
        {
            isAppCheckLogin = route == LoginRoute.Device;
            state.Value.LoginCount++;
        }

        state.Value.Route = route;
        state.Value.Tokens = TokenState.New;
        return true;
    }

    /// <summary>Opens the browser at a provider's sign-in. The result comes back as an app link.</summary>
    public static async void LoginAuth(AuthObject authData, bool isSignup)
    {
        lastAuthUsed = authData;
        authData.isSignup = isSignup;
        BrowserSignIn.Begin(authData);
        if (!authData.authUrl.Contains(KyrraSettings.baseUrl, StringComparison.Ordinal))
        {
            if (!Links.Open(authData.getAuthURL()))
                ShowFailedSignIn();
            return;
        }

        var body = JsonBody.Of(JsonBody.GameId, ("method", authData.provider), ("redirect", authData.ReturnUrl));
        var result = await RequestHandler.DoPost(isSignup ? "auth/register" : "auth/login", body, 5);
        // The second request of a double click is refused, while the first one opens the browser.
        if (result.WasRefused && ConnectionManager.IsOnline)
            return;
        if (!result.success || !Links.Open(result.response["url"]?.AsText))
            ShowFailedSignIn();
    }

    /// <summary>Closes the message screen and opens the login screen, unless the player has an account.</summary>
    public static void ShowUserAuth()
    {
        if (hasKyrraID)
            return;
        KyrraUIMessage.instance?.Hide(false);
        KyrraUILogin.instance?.Show(false);
    }

    /// <summary>Updates the current user whenever the user record is refreshed.</summary>
    public static void OnRefresh(User? user)
    {
        if (user is not { id.Length: > 0 })
            return;
        currentUser = user;
        isLoggedIn = true;
    }

    /// <summary>Tells the player that a sign-in failed, if the scene has the message screen.</summary>
    internal static void ShowFailedSignIn()
    {
        if (KyrraUIMessage.instance != null)
            KyrraUIMessage.ShowFailure();
    }

    // A token goes into a header, so it has to be printable ASCII.
    private static bool IsToken(JsonNode? value) =>
        value is { Kind: JsonKind.Text }
        && value.AsText.Replace("\"", "") is { Length: > 0 and <= MaxTokenLength } text
        && !text.AsSpan().ContainsAnyExceptInRange('!', '~');

    /// <summary>Whether the platform accepts the stored tokens.</summary>
    private enum TokenState
    {
        /// <summary>The user could not be loaded with them, or nothing was requested yet.</summary>
        Unconfirmed,

        /// <summary>They were just stored, and the user has yet to be loaded with them.</summary>
        New,

        /// <summary>The user was loaded with them.</summary>
        Confirmed,

        /// <summary>The platform refused to refresh them.</summary>
        Rejected,
    }

    private sealed class State
    {
        public readonly TokenStore TokenStore = new();
        public Action? LoggedIn;
        public Action? FailedLogin;
        public bool IsLoggedIn;
        public User? User;
        public AuthObject? LastAuth;
        public LoginRoute Route;
        public int LoginCount;
        public TokenState Tokens;
        public int UnansweredLogins;
        public bool IsListening;
        public bool IsChainRunning;
        public bool IsRetryScheduled;
        public bool HasAskedGameServices;
    }
}
