using Driftrow.Engine;
using Driftrow.Engine.Storage;
using Norvella.ApplicationMetadata;
using Norvella.Firebase;
using Norvella.Privacy;

namespace Norvella.WebConfigurator;

/// <summary>
/// Runs one diff download at a time: waits until consent has been asked and the remote flag allows it, then sends the request.
/// </summary>
public sealed class ConfigDiffController
{
    private const string NewUserPrefsKey = "webConfiguratorNewUser";
    private const string Tag = "Web Configurator Remote Config Handler";

    private readonly IConsentService? consentService;
    private readonly ConfigHandlerFirebaseFallback fallback;
    private readonly TesterModeController? testerMode;
    private readonly WebConfiguratorConfigNode node;
    private readonly bool isNewUser = !Preferences.Has(NewUserPrefsKey);
    private Action<bool, string?>? pendingCallback;

    public ConfigDiffController(
        IConsentService? consentService,
        IFirebaseRemoteConfigService? remoteConfigService,
        TesterModeController? testerMode,
        WebConfiguratorConfigNode node
    )
    {
        this.consentService = consentService;
        this.testerMode = testerMode;
        this.node = node;
        fallback = new ConfigHandlerFirebaseFallback(remoteConfigService);
        if (isNewUser)
            Preferences.SetInt(NewUserPrefsKey, 1);
    }

    /// <summary>Whether a download is in progress. Also true while it waits for consent or is blocked by the remote flag.</summary>
    public bool IsDownloading { get; private set; }

    /// <summary>Whether the last download succeeded.</summary>
    public bool IsDownloaded { get; private set; }

    internal ConfigDiffDownload Download { get; } = new();

    private bool HasConsent => consentService?.DidAskForConsent(ConsentType.Legal) ?? false;

    /// <summary>Starts a download, or joins the one under way.</summary>
    /// <param name="callback">Receives (true, diff) or (false, message).</param>
    public void DownloadConfigDiff(Action<bool, string?>? callback)
    {
        if (IsDownloading)
        {
            Log.Info($"{Tag} config download already in progress");
            pendingCallback += callback;
            return;
        }

        IsDownloading = true;
        pendingCallback = callback;
        if (node.waitForConsentBeforeDiffDownload && consentService != null && !HasConsent)
        {
            Log.Info($"{Tag} waiting for consent");
            consentService.ConsentChanged += OnConsentChanged;
            consentService.AskForConsentFailed += OnAskForConsentFailed;
            return;
        }

        CheckRemoteFlag();
    }

    /// <summary>Ends the download in progress, if any, as failed. A later response is ignored.</summary>
    public void Cancel()
    {
        StopWaitingForConsent();
        if (IsDownloading)
            Finish(false, "The download was cancelled.");
    }

    private void OnConsentChanged(ConsentType type) => ContinueIfAsked();

    // A failed question counts as asked, but changes no consent.
    private void OnAskForConsentFailed(string error) => ContinueIfAsked();

    private void ContinueIfAsked()
    {
        if (!HasConsent)
            return;
        StopWaitingForConsent();
        CheckRemoteFlag();
    }

    private void StopWaitingForConsent()
    {
        consentService?.ConsentChanged -= OnConsentChanged;
        consentService?.AskForConsentFailed -= OnAskForConsentFailed;
    }

    private void CheckRemoteFlag()
    {
        if (!node.enableFirebaseFallback)
        {
            SendRequest();
            return;
        }

        Log.Info($"{Tag} waiting for firebase fallback");
        fallback.RunIfEnabled(SendRequest);
    }

    private void SendRequest()
    {
        if (!IsDownloading)
            return;
        if (node.webRequestConfiguration is not { requestUrl.Length: > 0, getDiffEndpoint.Length: > 0 } configuration)
        {
            Log.Error("Cannot download remote config. Remote Config Service url is not set up. Check config.");
            Finish(false, null);
            return;
        }

        var platform = node.PlatformName;
        var version = node.ApplicationVersionName;
        Log.InfoFormat(
            Tag + " sending get diff request to '{0}' for platform '{1}' and version '{2}'",
            configuration.requestUrl,
            platform,
            version
        );
        if (node.GetVersionConfigUuid(platform) is { Length: > 0 } uuid)
        {
            Download.SendGetDiffRequest(uuid, configuration, HasConsent, isEditor: false, BuildParameters(), Finish);
            return;
        }

        Log.Warning(
            "Using less efficient request for downloading diff. "
                + "Make sure version config is correctly set up in 'ConfigServiceConfigNode' for current version and platform"
        );
        Download.SendGetDiffRequest(
            configuration,
            node.panelApplicationId,
            platform,
            version,
            HasConsent,
            isEditor: false,
            BuildParameters(),
            Finish
        );
    }

    private Dictionary<string, object> BuildParameters()
    {
        var parameters = new Dictionary<string, object> { ["tester-mode"] = testerMode?.IsTesterModeEnabled == true ? "true" : "false" };
        if (!HasConsent)
            return parameters;
        parameters["os-version"] = AppInfo.OperatingSystem;
        parameters["culture"] = SystemLocaleProvider.CultureInfo.TwoLetterISOLanguageName.ToLowerInvariant();
        parameters["country"] = SystemLocaleProvider.RegionInfo.Name.ToLowerInvariant();
        parameters["new-user"] = isNewUser;
        return parameters;
    }

    private void Finish(bool success, string? text)
    {
        if (!IsDownloading)
            return;
        Log.InfoFormat(Tag + " get diff request result in success = '{0}'", success);
        IsDownloading = false;
        IsDownloaded = success;
        var callback = pendingCallback;
        pendingCallback = null;
        Guard.Raise(callback, success, text);
    }
}
