using Driftrow.Engine;
using Driftrow.Engine.Web;
using Norvella.Firebase;
using Norvella.Privacy;

namespace Norvella.WebConfigurator;

/// <summary>Downloads, caches and applies the configuration diff. The remote config handlers call it at start-up.</summary>
[InitializeAfterServices(typeof(IConsentService), typeof(IFirebaseService), typeof(IFirebaseRemoteConfigService))]
public sealed class WebConfiguratorService : CoreService
{
    private readonly ConfigDiffCache cache = new();
    private readonly TesterModeController testerModeController = new();
    private readonly AnalyticsHandler analyticsHandler;
    private readonly ConfigDiffController controller;

    // Services are created in start order, so those listed in InitializeAfterServices already exist.
    public WebConfiguratorService()
    {
        var analyticsWrapper = new AnalyticsWrapper(Core.GetService<IFirebaseService>());
        analyticsHandler = new AnalyticsHandler(analyticsWrapper);
        controller = new ConfigDiffController(
            Core.GetService<IConsentService>(),
            Core.GetService<IFirebaseRemoteConfigService>(),
            testerModeController,
            WebConfiguratorConfigNode.Current
        );
    }

    /// <summary>Raised with the text of each downloaded diff, once it is cached.</summary>
    public event Action<string?>? ConfigDiffDownloaded;

    public event Action? ConfigDiffApplied;

    internal event Action<WebCall>? DiffResponseReceived
    {
        add => controller.Download.ResponseReceived += value;
        remove => controller.Download.ResponseReceived -= value;
    }

    public bool TesterMode
    {
        get => testerModeController.IsTesterModeEnabled;
        set => testerModeController.IsTesterModeEnabled = value;
    }

    public bool IsDownloadingConfigDiff => controller.IsDownloading;

    public bool HasDownloadedConfigDiff => controller.IsDownloaded;

    public bool HasAppliedConfigDiff { get; private set; }

    /// <summary>Null until the service has started.</summary>
    public RemoteDiffConfigNode? RemoteDiffConfigNode { get; private set; }

    /// <summary>Downloads and caches the diff, without applying it.</summary>
    /// <param name="callback">Receives (true, diff) or (false, message).</param>
    public void DownloadConfigDiff(Action<bool, string?>? callback) =>
        controller.DownloadConfigDiff(
            (success, text) =>
            {
                if (success)
                {
                    cache.SaveConfigDiffCache(text);
                    Guard.Raise(ConfigDiffDownloaded, text);
                }

                callback?.Invoke(success, text);
            }
        );

    /// <summary>
    /// Applies a diff in place of the previous one, for this and later runs. An empty string changes nothing; "{}" reverts the previous
    /// diff.
    /// </summary>
    public void ApplyConfigDiff(string? diff)
    {
        if (!string.IsNullOrEmpty(diff))
            ConfigTools.ApplyPatch(diff, permanent: true);
        // A stop ends a pending download as failed. The last diff is then applied again, which is nothing to report.
        if (!Core.IsDeinitializing)
            SetUpConfigAnalytics();
        HasAppliedConfigDiff = true;
        Guard.Raise(ConfigDiffApplied);
    }

    public void DownloadAndApplyConfigDiff(Action<bool>? callback) =>
        DownloadConfigDiff(
            (success, text) =>
            {
                // That handler has already applied the diff, merged with the one from the remote values.
                if (success && Core.RemoteConfigHandler is not WebConfiguratorAndFirebaseRemoteConfigHandler)
                    ApplyConfigDiff(text);
                callback?.Invoke(success);
            }
        );

    public string? GetLastDownloadedConfigDiff() => cache.GetCachedConfigDiff();

    public void SetUpConfigAnalytics() => analyticsHandler.SetUpConfigDiffAnalytics();

    protected override void Initialize() => RemoteDiffConfigNode = RemoteDiffConfigNode.Current;

    protected override void Deinitialize() => controller.Cancel();
}
