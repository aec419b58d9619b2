using KyrraSDK.Auth;
using KyrraSDK.DEV;
using KyrraSDK.Interfaces;

namespace KyrraSDK.Settings;

/// <summary>The settings of the rewards client: its servers, the game's identity and the classes of the game's handlers.</summary>
public sealed class KyrraSettings : SettingsAsset<KyrraSettings>
{
    public const string Resource = "KyrraSDK/KyrraSettings";

    private const string LocalBackend = "https://kyrra.example/rewards/api/v1/";

    private static readonly PerHost<bool> isInReview = new();

    public string gameID = "";

    /// <summary>Where a sign-in in the browser returns to: a loopback address, with port 0 for any free port.</summary>
    public string deepLinkURL = "";

    /// <summary>The "type" of the score in play-time reports.</summary>
    public string scoreTypeName = "";

    public CurrencyChoice currency = new();
    public Environment currentEnvironment;
    public PartnerCampaign partnerCampaign;

    /// <summary>The assemblies in which handler classes are looked up, besides the client's own.</summary>
    public List<string> handlerAssemblies = [];

    public BaseContainer<IAdHandler> adHandler = new();
    public BaseContainer<IAdTracker> adTrackingHandler = new();
    public BaseContainer<IHapticHandler> hapticsHandler = new();
    public BaseContainer<IFirebaseManager> firebaseManager = new();
    public BaseContainer<IPlayGamesManager> playGamesManager = new();
    public BaseContainer<INotificationInterface> notificationsManager = new();

    /// <summary>Logs requests, responses and the steps of the login.</summary>
    public bool debugMode;

    /// <summary>Logs in as the test player and shows all dashboard tabs.</summary>
    public bool devMode;

    public KyrraDevButtons devOptions = new();

    public string testUrl = LocalBackend;
    public string devUrl = LocalBackend;
    public string prodUrl = LocalBackend;

    /// <summary>The base URL of the identity service, which exchanges a provider's credential for an id token.</summary>
    public string identityUrl = "";

    public string identityKey = "";

    /// <summary>The class on the native bridge that issues integrity tokens.</summary>
    public string integrityProvider = "";

    public string dashboardUrl = "";
    public string termsUrl = "";
    public string privacyUrl = "";
    public string offerwallSupportUrl = "";
    public string discordInviteUrl = "";

    /// <summary>The offer that the earn page lists first.</summary>
    public string pinnedOfferName = "";

    /// <summary>The URL of the page on which the local backend shows the e-mails that it would have sent.</summary>
    public string mailboxUrl = "";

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

    public static string baseUrl =>
        Required.currentEnvironment switch
        {
            Environment.PRODUCTION => Required.prodUrl,
            Environment.DEVELOPMENT => Required.devUrl,
            _ => Required.testUrl,
        };

    public static InGameCurrencySettings currencySettings => Required.inGameCurrencySettings;

    public InGameCurrencySettings inGameCurrencySettings => field ??= currency.Create();

    /// <summary>The title of <see cref="partnerCampaign"/>, URL-encoded.</summary>
    public string CampaignTitle => $"{partnerCampaign}%20Games";

    /// <summary>A new handler for analytics events and remote config.</summary>
    public static IFirebaseManager Analytics => Required.firebaseManager.GetInstance();

    /// <summary>A new handler for vibration.</summary>
    public static IHapticHandler Haptics => Required.hapticsHandler.GetInstance();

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

    /// <summary>Registers the assemblies in which the handler classes are looked up.</summary>
    public override void SetContainers() => handlerAssemblies.ForEach(ClassRegistry.AddAssembly);

    protected override string? FindProblem()
    {
        string[] addresses =
        [
            testUrl,
            devUrl,
            prodUrl,
            identityUrl,
            dashboardUrl,
            termsUrl,
            privacyUrl,
            offerwallSupportUrl,
            discordInviteUrl,
            mailboxUrl,
        ];
        if (addresses.FirstOrDefault(static address => !IsHttps(address)) is { } insecure)
            return $"'{insecure}' is not an https address";
        return Uri.TryCreate(deepLinkURL, UriKind.Absolute, out var link) && link.IsLoopback
            ? null
            : "deepLinkURL is not a loopback address";

        static bool IsHttps(string address) => Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme == Uri.UriSchemeHttps;
    }

    /// <summary>The class that computes prizes in the game's own currency, and that currency's names.</summary>
    public sealed class CurrencyChoice
    {
        public BaseContainer<InGameCurrencySettings> formula = new();
        public string currencyName = "";
        public string currencyPluralName = "";

        internal InGameCurrencySettings Create()
        {
            var settings = formula.GetInstance();
            settings.currencyName = currencyName;
            settings.currencyPluralName = currencyPluralName;
            return settings;
        }
    }
}
