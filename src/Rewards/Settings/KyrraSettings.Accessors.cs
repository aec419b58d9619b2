using KyrraSDK.Auth;
using KyrraSDK.Interfaces;

namespace KyrraSDK.Settings;

public sealed partial class KyrraSettings
{
    private static readonly PerHost<bool> isInReview = new();

    /// <summary>The shipped settings; none, after a logged error, when they are missing.</summary>
    public static KyrraSettings? instance => Load(Resource);

    /// <summary>The shipped settings, for callers that cannot work without them.</summary>
    public static KyrraSettings Required => instance ?? throw new InvalidOperationException($"The resource {Resource} is missing.");

    /// <summary>This version is under store review, and the rewards features stay hidden.</summary>
    public static bool reviewMode
    {
        get => isInReview.Value;
        set => isInReview.Value = value;
    }

    public static string _GameID => Required.gameID;

    public static bool _DebugMode => Required.debugMode;

    public static bool _DevMode => Required.devMode;

    public static string _ScoreType => Required.scoreTypeName;

    /// <summary>The base of the return address. During a sign-in it is the address that is actually listened on.</summary>
    public static string _DeeplinkURL => BrowserSignIn.ReturnAddress ?? Required.deepLinkURL;

    public static InGameCurrencySettings currencySettings => Required.inGameCurrencySettings;

    /// <summary>A new handler for analytics events and remote values.</summary>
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

    /// <summary>The stored login providers; none when none were ever received.</summary>
    /// <exception cref="FormatException">The stored text is not JSON.</exception>
    public static AuthObjectList? authObjects => KyrraSettingAuthJSON.Length == 0 ? null : AuthObjectList.Parse(KyrraSettingAuthJSON);

    /// <summary>Fetches and stores the login providers. When that fails, the result holds the ones stored before.</summary>
    public static async Task<AuthData> GetAuthConfig()
    {
        var answer = await RequestHandler.DoGet("auth/getConfig", 30, isConnectionCheck: true, requiresLogin: false);
        if (answer.success && $"{{ \"list\" : {answer.response} }}" is var text && text != KyrraSettingAuthJSON)
            KyrraSettingAuthJSON = text;
        return new AuthData(KyrraSettingAuthJSON, answer.response);
    }
}
