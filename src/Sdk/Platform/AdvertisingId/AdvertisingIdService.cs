using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.Privacy;

namespace Norvella.AdvertisingId;

/// <summary>Base class of the platforms' advertising id services. Concurrent callers share one fetch.</summary>
public abstract class AdvertisingIdService : CoreService, IAdvertisingIdService
{
    private TaskCompletionSource<AdvertisingIdInfo>? taskCompletionSource;
    private AdvertisingIdInfo? cachedAdvertisingIdInfo;

    public event Action<ConsentStatus>? ConsentStatusChanged;

    public Task<AdvertisingIdInfo> GetAdvertisingIdInfoAsync()
    {
        Log.InfoFormat("{0}::GetAdvertisingIdInfo", GetType().Name);
        if (taskCompletionSource is { } pending)
            return pending.Task;
        var fetch = taskCompletionSource = new TaskCompletionSource<AdvertisingIdInfo>();
        try
        {
            FetchAdvertisingIdInfo();
        }
        catch (Exception error)
        {
            // No request was sent, so the next caller must retry instead of waiting for a result.
            taskCompletionSource = null;
            fetch.SetException(error);
        }

        return fetch.Task;
    }

    public ConsentStatus GetCachedConsentStatus() => cachedAdvertisingIdInfo?.ConsentStatus ?? ConsentStatus.Unknown;

    /// <summary>Handles the platform's result, on the main thread.</summary>
    internal void OnAdvertisingIdInfoReceived(AdvertisingIdInfo info)
    {
        Log.InfoFormat(
            "{0}::OnAdvertisingIdInfoReceived AdvertisingIdInfo.ConsentStatus: {1} AdvertisingIdInfo.Id: {2}",
            GetType().Name,
            info.ConsentStatus,
            info.Id
        );
        if (cachedAdvertisingIdInfo?.ConsentStatus != info.ConsentStatus)
        {
            cachedAdvertisingIdInfo = info;
            Guard.Raise(ConsentStatusChanged, info.ConsentStatus);
        }

        var pendingFetch = taskCompletionSource;
        taskCompletionSource = null;
        pendingFetch?.TrySetResult(info);
    }

    /// <summary>Requests the identifier from the platform. The result arrives through <see cref="OnAdvertisingIdInfoReceived"/>.</summary>
    protected abstract void FetchAdvertisingIdInfo();

    protected override void Initialize() { }

    protected override void Deinitialize() { }
}
