/*
 * Downloads the web diff through the service and applies it on success, with the progress held in
 * static per-host state. Initialize stores the callback and starts the download now or when the
 * core is ready. OnConfigDiffDownloaded applies the diff, and FinishInitialization raises the
 * callbacks after success and failure alike.
 */
using Driftrow.Engine;

namespace Norvella.WebConfigurator;

/// <summary>Downloads and applies the web diff once the core has started. All instances share one download.</summary>
public class WebConfiguratorRemoteConfigHandler : IRemoteConfigHandler
{
    private const string Tag = "Web Configurator Remote Config Handler";

    private static readonly PerHost<Action?> pendingCallback = new();
    private static readonly PerHost<bool> isLoading = new();
    private static readonly PerHost<bool> isLoaded = new();

    public static bool IsLoadingRemoteConfig => isLoading.Value;

    public static bool IsRemoteConfigLoaded => isLoaded.Value;

    public virtual bool IsAwaitable => false;

    public virtual void Initialize(Action? finished)
    {
        // A call during a download only adds its callback; a call after the end starts a new
        // download.
        if (IsLoadingRemoteConfig)
        {
            Log.Info($"{Tag} config download already in progress");
            pendingCallback.Value += finished;
            return;
        }

        Log.Info($"{Tag} starting config download");
        pendingCallback.Value = finished;
        isLoading.Value = true;
        if (Core.IsInitialized)
            StartConfigDownloadOnCoreInitialization();
        else
            Core.InitializationSucceeded += StartConfigDownloadOnCoreInitialization;
    }

    public virtual void Deinitialize(Action? finished) => finished?.Invoke();

    protected virtual void StartConfigDownloadOnCoreInitialization()
    {
        Core.InitializationSucceeded -= StartConfigDownloadOnCoreInitialization;
        // A missing service is treated as a failed download, so loading still ends and the
        // callbacks are raised.
        if (Core.GetService<WebConfiguratorService>() is { } service)
            service.DownloadConfigDiff(OnConfigDiffDownloaded);
        else
            OnConfigDiffDownloaded(false, null);
    }

    protected virtual void OnConfigDiffDownloaded(bool success, string? diff)
    {
        Log.InfoFormat(Tag + " diff download result isSuccess = '{0}'", success);
        // A failure leaves the loaded flag as it was, so an earlier success still counts.
        if (success)
        {
            Core.GetService<WebConfiguratorService>()?.ApplyConfigDiff(diff);
            isLoaded.Value = true;
        }

        FinishInitialization();
    }

    protected virtual void FinishInitialization()
    {
        // The shared state is reset before the callbacks run, so one of them can call Initialize
        // again without losing its new callback.
        var callback = pendingCallback.Value;
        pendingCallback.Value = null;
        isLoading.Value = false;
        Guard.Raise(callback);
    }
}
