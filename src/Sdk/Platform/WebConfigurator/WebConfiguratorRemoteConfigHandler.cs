using Driftrow.Engine;

namespace Norvella.WebConfigurator;

/// <summary>Downloads and applies the web diff once the core has started. All instances share one download.</summary>
public class WebConfiguratorRemoteConfigHandler : IRemoteConfigHandler
{
    private const string Tag = "Web Configurator Remote Config Handler";

    private static readonly PerHost<Action?> PendingCallback = new();
    private static readonly PerHost<bool> IsLoading = new();
    private static readonly PerHost<bool> IsLoaded = new();

    public static bool IsLoadingRemoteConfig => IsLoading.Value;

    public static bool IsRemoteConfigLoaded => IsLoaded.Value;

    public virtual bool IsAwaitable => false;

    public virtual void Initialize(Action? finished)
    {
        if (IsLoadingRemoteConfig)
        {
            Log.Info($"{Tag} config download already in progress");
            PendingCallback.Value += finished;
            return;
        }

        Log.Info($"{Tag} starting config download");
        PendingCallback.Value = finished;
        IsLoading.Value = true;
        if (Core.IsInitialized)
            StartConfigDownloadOnCoreInitialization();
        else
            Core.InitializationSucceeded += StartConfigDownloadOnCoreInitialization;
    }

    public virtual void Deinitialize(Action? finished) => finished?.Invoke();

    protected virtual void StartConfigDownloadOnCoreInitialization()
    {
        Core.InitializationSucceeded -= StartConfigDownloadOnCoreInitialization;
        if (Core.GetService<WebConfiguratorService>() is { } service)
            service.DownloadConfigDiff(OnConfigDiffDownloaded);
        else
            OnConfigDiffDownloaded(false, null);
    }

    protected virtual void OnConfigDiffDownloaded(bool success, string? diff)
    {
        Log.InfoFormat(Tag + " diff download result isSuccess = '{0}'", success);
        if (success)
        {
            Core.GetService<WebConfiguratorService>()?.ApplyConfigDiff(diff);
            IsLoaded.Value = true;
        }

        FinishInitialization();
    }

    protected virtual void FinishInitialization()
    {
        var callback = PendingCallback.Value;
        PendingCallback.Value = null;
        IsLoading.Value = false;
        Guard.Raise(callback);
    }
}
