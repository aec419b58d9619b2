/*
 * Holds back the automatic start of the Facebook plug-in until the consent questions are settled,
 * then hands over consents and waiting events. Initialize subscribes to the consent service and
 * makes a first attempt; consent changes and failed questions try again through
 * InitializeSdkIfAllowed. InitializeSdk can also be called directly and does not look at consent.
 * The plug-in reports back to OnInitComplete, which sets the consents before it activates the app
 * and empties eventsQueue. initStarted covers the time between the call and that report.
 */
using System.Runtime.CompilerServices;
using Driftrow.Engine;
using Driftrow.Engine.Native;
using Driftrow.Engine.Web;
using Norvella.AdvertisingId;
using Norvella.FilteredLogger;
using Norvella.Privacy;

namespace Norvella.Facebook;

/// <summary>
/// Starts the Facebook plug-in once the advertising-id consent is decided, and passes the player's consents to it. Until it has started,
/// app events are queued; logins, purchases, requests and shares are dropped with a warning.
/// </summary>
[InitializeAfterServices(typeof(IConsentService), typeof(IAdvertisingIdService))]
public sealed class FacebookService : CoreService, IFacebookService
{
    /// <summary>
    /// The service identifier under which SetLegalConsent looks up the player's answer.
    /// </summary>
    public const string UsercentricsServiceId = "ocv9HNX_g";
    public const string FacebookNotInitializedMessage =
        "Facebook is not Initialized, check if method is not invoked too fast and if configuration is correct.";

    /// <summary>
    /// App events logged before the start, in the order in which they came.
    /// </summary>
    private readonly Queue<FbEvent> eventsQueue = new();
    private FacebookConfigNode configNode = new();
    private IConsentService? consentService;
    /// <summary>
    /// Keeps a second call from starting the plug-in again while the first start is under way and
    /// IsSdkInitialized is still false.
    /// </summary>
    private bool initStarted;

    public event Action? SdkInitialized;

    public event Action? ViewWillShow;

    public event Action? ViewClosed;

    /// <summary>
    /// Asked of the plug-in each time and not remembered here, because the plug-in can still be
    /// running from before a restart of this service.
    /// </summary>
    public bool IsSdkInitialized => FacebookPlugin.IsInitialized;

    public bool IsLoggedIn => FacebookPlugin.IsLoggedIn;

    /// <summary>
    /// Takes the first consent of the type. Without a consent service or an entry the status is
    /// Unknown, which holds back the automatic start.
    /// </summary>
    private ConsentStatus AdvertisingIdConsent =>
        consentService?.GetConsents(ConsentType.AdvertisingIdentifier).FirstOrDefault()?.Status ?? ConsentStatus.Unknown;

    /// <summary>The consent that the player is asked for last. Without a view for the advertising id, that is the legal one.</summary>
    private ConsentType LastConsent =>
        AdvertisingIdConsent == ConsentStatus.Unavailable ? ConsentType.Legal : ConsentType.AdvertisingIdentifier;

    public void InitializeSdk()
    {
        if (IsSdkInitialized || initStarted)
            return;
        // Set before Init, so that a completion raised within that call can still clear it.
        initStarted = true;
        try
        {
            FacebookPlugin.Init(configNode, Log.CanDisplayLog(Severity.Info), OnInitComplete);
        }
        catch (NativeException error) when (error.InnerException is ArgumentException or NotSupportedException)
        {
            // A retry would fail the same way, so initStarted stays set.
            Log.ErrorFormat(
                "{0} :: {1} :: FB.Init failed: {2}",
                nameof(FacebookService),
                nameof(InitializeSdk),
                error.InnerException.Message
            );
        }
        catch (NativeException error)
        {
            Log.ErrorFormat(
                "{0} :: {1} :: Unexpected FB.Init error: {2}",
                nameof(FacebookService),
                nameof(InitializeSdk),
                error.GetBaseException().Message
            );
            // Lets the next consent change or a direct call try again.
            initStarted = false;
        }
    }

    public void FacebookLogin(IEnumerable<string> permissions, Action<ILoginResult>? callback) =>
        FacebookLogin(permissions, readPermission: true, callback);

    /// <summary>
    /// The flag chooses between the plug-in's login methods for read and for publish permissions.
    /// The permissions are enumerated only when the login is really sent.
    /// </summary>
    public void FacebookLogin(IEnumerable<string> permissions, bool readPermission, Action<ILoginResult>? callback)
    {
        if (CheckInitialized())
            FacebookPlugin.LogIn([.. permissions], readPermission, response => callback?.Invoke(new LoginResult(response, IsLoggedIn)));
    }

    public void FacebookLogout()
    {
        if (CheckInitialized())
            FacebookPlugin.LogOut();
    }

    public void LogEvent(string eventName) => SendOrQueue(eventName, null, null);

    /// <summary>
    /// The copy fixes the parameters at the time of the call, even if the event is sent much later.
    /// </summary>
    public void LogEvent(string eventName, float? valueToSum, IReadOnlyDictionary<string, object?>? parameters) =>
        SendOrQueue(eventName, valueToSum, parameters?.ToDictionary());

    public void LogPurchase(float amount, string currency) => LogPurchase(amount, currency, null);

    public void LogPurchase(float amount, string currency, IReadOnlyDictionary<string, object?>? parameters)
    {
        if (CheckInitialized())
            FacebookPlugin.LogPurchase(amount, currency, parameters);
    }

    /// <summary>
    /// For example, LogLevelEvent(3) becomes fb_mobile_level_achieved with fb_level 3 and no value
    /// to sum.
    /// </summary>
    public void LogLevelEvent(int level) => SendOrQueue("fb_mobile_level_achieved", null, new() { ["fb_level"] = level });

    public void LogCompletedTutorial(string contentId, bool success) =>
        SendOrQueue("fb_mobile_tutorial_completion", null, new() { ["fb_content_id"] = contentId, ["fb_success"] = success ? 1 : 0 });

    public void LogSpentCreditsEvent(string contentId, string contentType, float total) =>
        SendOrQueue("fb_mobile_spent_credits", total, new() { ["fb_content_id"] = contentId, ["fb_content_type"] = contentType });

    public void GraphApiCall(string query, HttpMethod method, Action<IGraphApiResult>? callback) =>
        GraphApiCall(query, method, new WebForm(), callback);

    public void GraphApiCall(string query, HttpMethod method, WebForm form, Action<IGraphApiResult>? callback) =>
        SendGraphRequest(query, method, form.Fields, callback);

    public void GraphApiCall(
        string query,
        HttpMethod method,
        IReadOnlyDictionary<string, string> formFields,
        Action<IGraphApiResult>? callback
    ) => SendGraphRequest(query, method, formFields, callback);

    public void ShareLink(Uri link, Action<IShareResult>? callback)
    {
        if (CheckInitialized())
            FacebookPlugin.ShareLink(
                link,
                title: "",
                description: "",
                photo: null,
                response => callback?.Invoke(new ShareResult(response))
            );
    }

    public void Invite(string message, Action<IInviteResult>? callback)
    {
        if (CheckInitialized())
            FacebookPlugin.AppRequest(message, response => callback?.Invoke(new InviteResult(response)));
    }

    protected override void Initialize()
    {
        // The configuration and the consent service are fetched first, because the handlers and
        // the start attempt below use them.
        configNode = Core.Config.GetConfigNode<FacebookConfigNode>(FacebookConfigNode.ConfigKey);
        consentService = Core.GetService<IConsentService>();
        FacebookPlugin.ViewChanged += OnHideEngineView;
        consentService?.AskForConsentFailed += ConsentFailed;
        consentService?.ConsentChanged += ConsentChanged;
        InitializeSdkIfAllowed();
    }

    protected override void Deinitialize()
    {
        // ViewChanged is static and outlives this service. Without the removal it would keep the
        // instance alive and go on calling it.
        FacebookPlugin.ViewChanged -= OnHideEngineView;
        consentService?.AskForConsentFailed -= ConsentFailed;
        consentService?.ConsentChanged -= ConsentChanged;
    }

    private void InitializeSdkIfAllowed()
    {
        // These conditions apply only to the automatic start; a running plug-in is left alone.
        if (!IsSdkInitialized && configNode.initializeAutomatically && HasAdvertisingIdConsents())
            InitializeSdk();
    }

    /// <summary>
    /// Tells whether the question is decided, not whether consent was given: Denied also returns
    /// true, and Unknown returns false. When the status is Unavailable there is nothing to wait
    /// for, so it is enough that the legal question has been asked.
    /// </summary>
    private bool HasAdvertisingIdConsents()
    {
        var status = AdvertisingIdConsent;
        if (status != ConsentStatus.Unavailable)
            return status != ConsentStatus.Unknown;
        Log.WarningFormat(
            "{0} :: {1} :: Advertising ID Consent Status Unavailable. "
                + "Check Consent Service configuration, Facebook required Advertising Id consent for proper working.",
            nameof(FacebookService),
            nameof(HasAdvertisingIdConsents)
        );
        // The service can't be null here: without it the status would be Unknown, not Unavailable.
        return consentService!.DidAskForConsent(ConsentType.Legal);
    }

    private void OnInitComplete()
    {
        Log.InfoFormat("{0} :: {1}", nameof(FacebookService), nameof(OnInitComplete));
        initStarted = false;
        // The consents come first, so that the activation and the queued events already happen
        // under the player's choices.
        SetConsents();
        FacebookPlugin.ActivateApp();
        while (eventsQueue.TryDequeue(out var queued))
            FacebookPlugin.LogAppEvent(queued);
        // Raised last, so that handlers find the consents set and the earlier events sent.
        Guard.Raise(SdkInitialized);
    }

    private void SetConsents()
    {
        SetLegalConsent();
        SetAdvertisingIdConsent();
    }

    private void SetLegalConsent()
    {
        var status = consentService?.GetConsentStatus(UsercentricsServiceId) ?? ConsentStatus.Unknown;
        LogStep(nameof(SetLegalConsent), status);
        // Only a granted consent sends the empty option list and turns automatic events on. Any
        // other status, Unknown included, turns them off.
        if (status == ConsentStatus.Granted)
            FacebookPlugin.SetDataProcessingOptions([]);
        FacebookPlugin.SetAutoLogAppEventsEnabled(status == ConsentStatus.Granted);
    }

    private void SetAdvertisingIdConsent()
    {
        var status = AdvertisingIdConsent;
        LogStep(nameof(SetAdvertisingIdConsent), status);
        // Unknown and Unavailable are not answers from the player, so they leave the plug-in's
        // tracking setting as it is.
        if (status is ConsentStatus.Granted or ConsentStatus.Denied)
            FacebookPlugin.SetAdvertiserTrackingEnabled(status == ConsentStatus.Granted);
    }

    private void ConsentChanged(ConsentType type)
    {
        // Before the start, a legal answer matters only if it is the last one. With an
        // advertising-id view configured, Legal does nothing yet, and the later
        // AdvertisingIdentifier change starts the plug-in, which then receives both. Without such
        // a view, Legal itself triggers the start. Once the plug-in runs, a legal change is passed
        // on directly.
        if (type == ConsentType.Legal && IsSdkInitialized)
            SetLegalConsent();
        else if (type == LastConsent)
            InitializeSdkIfAllowed();
    }

    private void ConsentFailed(string error)
    {
        LogStep(nameof(ConsentFailed), error);
        // A failed question counts as asked, but changes no consent.
        if (LastConsent == ConsentType.Legal)
            InitializeSdkIfAllowed();
    }

    private void OnHideEngineView(bool isGameCovered)
    {
        LogStep(nameof(OnHideEngineView), isGameCovered);
        // True comes when the plug-in's view opens and raises ViewWillShow; false raises
        // ViewClosed.
        Guard.Raise(isGameCovered ? ViewWillShow : ViewClosed);
    }

    private void SendGraphRequest(
        string query,
        HttpMethod method,
        IEnumerable<KeyValuePair<string, string>> form,
        Action<IGraphApiResult>? callback
    )
    {
        // The name is given explicitly so that the warning shows the method the caller used.
        if (CheckInitialized(nameof(GraphApiCall)))
            FacebookPlugin.GraphRequest(query, method, form, response => callback?.Invoke(new GraphApiResult(response)));
    }

    private void SendOrQueue(
        string eventName,
        float? value,
        Dictionary<string, object?>? parameters,
        [CallerMemberName] string operation = ""
    )
    {
        var appEvent = new FbEvent(eventName, parameters, value);
        // Passes the name on, since CheckInitialized would otherwise report SendOrQueue and not,
        // say, LogCompletedTutorial.
        if (CheckInitialized(operation))
            FacebookPlugin.LogAppEvent(appEvent);
        else
            eventsQueue.Enqueue(appEvent);
    }

    /// <summary>
    /// Called directly from a public method, it takes that method's name for the warning; private
    /// helpers have to supply one.
    /// </summary>
    private bool CheckInitialized([CallerMemberName] string operation = "")
    {
        if (IsSdkInitialized)
            return true;
        Log.WarningFormat("{0} :: {1} :: {2}", nameof(FacebookService), operation, FacebookNotInitializedMessage);
        return false;
    }

    private static void LogStep(string method, object detail) =>
        Log.InfoFormat("{0} :: {1} :: {2}", nameof(FacebookService), method, detail);
}
