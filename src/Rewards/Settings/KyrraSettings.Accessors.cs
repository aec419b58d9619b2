using KyrraSDK.Auth;
using KyrraSDK.Interfaces;

namespace KyrraSDK.Settings;

public sealed partial class KyrraSettings
{
    private static readonly PerHost<bool> isInReview = new();

    /// <summary>The shipped settings; null, after logging an error, when they are missing.</summary>
    public static KyrraSettings? instance => Load(Resource);

    /// <summary>The shipped settings, for callers that cannot work without them.</summary>
    public static KyrraSettings Required => instance ?? throw new InvalidOperationException($"The resource {Resource} is missing.");

    /// <summary>Whether this version is under store review, which hides the rewards features.</summary>
    public static bool reviewMode
    {
        get => isInReview.Value;
        set => isInReview.Value = value;
    }

    public static string _GameID => Required.gameID;

    public static bool _DebugMode => Required.debugMode;

    public static bool _DevMode => Required.devMode;

    public static string _ScoreType => Required.scoreTypeName;

    /// <summary>
    /// The base URL of the sign-in redirect. Once a sign-in has started, it is the address that the app really listens on.
    /// </summary>
    public static string _DeeplinkURL => BrowserSignIn.ReturnAddress ?? Required.deepLinkURL;

    public static InGameCurrencySettings currencySettings => Required.inGameCurrencySettings;

    /// <summary>A new handler for analytics events and remote config.</summary>
    public static IFirebaseManager Analytics => Required.firebaseManager.GetInstance();

    /// <summary>A new handler for vibration.</summary>
    public static IHapticHandler Haptics => Required.hapticsHandler.GetInstance();

    public static string baseUrl =>
        Required.currentEnvironment switch
        {
            Environment.PRODUCTION => Required.prodUrl,
            Environment.DEVELOPMENT => Required.devUrl,
            _ => Required.testUrl,
        };

    /// <summary>The stored configuration of the login providers.</summary>
    public static string KyrraSettingAuthJSON
    {
        get => Preferences.GetText("KyrraSDK.authConfig");
        set => Preferences.SetText("KyrraSDK.authConfig", value);
    }

    /// <summary>The stored login providers; null until a configuration has been received.</summary>
    /// <exception cref="FormatException">The stored text is not JSON.</exception>
    public static AuthObjectList? authObjects => KyrraSettingAuthJSON.Length == 0 ? null : AuthObjectList.Parse(KyrraSettingAuthJSON);

    /// <summary>Fetches and stores the login providers. When that fails, the result holds the ones stored before.</summary>
    public static async Task<AuthData> GetAuthConfig()
    {
        const string path = "auth/getConfig";
        var result = await RequestHandler.DoGet(path, 30, isConnectionCheck: true, requiresLogin: false);
        if (!result.success && !result.WasRefused)
            RequestHandler.ExpireRateLimit(RequestHandler.RequestType.GET, path);
        if (result.success && $"{{ \"list\" : {result.response} }}" is var text && text != KyrraSettingAuthJSON)
            KyrraSettingAuthJSON = text;
        return new AuthData(KyrraSettingAuthJSON, result.response);
    }
}
