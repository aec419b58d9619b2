using System.Threading.Tasks;
using Norvella.Privacy;

namespace Norvella.Firebase;

// A fetch, from the first caller to the answer.
public abstract partial class NativeFirebaseRemoteConfig<TFetchData, TProxy>
{
    private FirebaseAsyncFetchOperation? operation;
    private TaskCompletionSource<bool>? consentWaiter;
    private bool delayFetchUntilConsent;

    public bool IsFetching => operation is { IsCompleted: false };

    /// <summary>The same object that the analytics service speaks for; it is there before the services are.</summary>
    private static IConsentConsumer ConsentConsumer => (IConsentConsumer)FirebaseWrapper.Firebase;

    public void FetchRemoteConfig()
    {
        LogCall(nameof(FetchRemoteConfig));
        _ = FetchAndTellEverybody();
    }

    public void FetchRemoteConfig(Action<IReadOnlyDictionary<string, string>>? successCallback, Action? failCallback)
    {
        LogCall(nameof(FetchRemoteConfig));
        var fetch = PrepareFetchOperation();
        fetch.Succeeded += successCallback;
        fetch.Failed += failCallback;
        _ = Fetch(fetch);
    }

    public Task<IReadOnlyDictionary<string, string>?> FetchRemoteConfigAsync() => Fetch(PrepareFetchOperation());

    public virtual void OnFetchSucceeded(TFetchData result)
    {
        LogCall(nameof(OnFetchSucceeded));
        if (!ParseDataFromResult(result))
        {
            operation?.SignalFail();
            return;
        }

        ChekUseOverrideValues();
        operation?.SignalSuccess(RemoteConfig);
    }

    public virtual void OnFetchFailed(string? error)
    {
        Log.ErrorFormat("{0} {1}.", Tag, nameof(OnFetchFailed));
        if (!string.IsNullOrEmpty(error)) Log.Error(error);
        operation?.SignalFail();
    }

    /// <summary>Takes a result into the table, and tells whether the table is fit for use.</summary>
    protected abstract bool ParseDataFromResult(TFetchData result);

    /// <summary>Has the native side fetch.</summary>
    protected abstract void NativeFetchCall();

    private FirebaseAsyncFetchOperation PrepareFetchOperation() =>
        operation is { IsCompleted: false } current ? current : operation = new FirebaseAsyncFetchOperation(NativeFetchCall);

    private async Task FetchAndTellEverybody()
    {
        if (await FetchRemoteConfigAsync() == null)
        {
            OnFirebaseRemoteConfigFetchFailed();
            return;
        }

        ChekUseOverrideValues();
        OnFirebaseRemoteConfigFetchSuccessful();
    }

    private async Task<IReadOnlyDictionary<string, string>?> Fetch(FirebaseAsyncFetchOperation fetch)
    {
        if (!fetch.IsRunning)
        {
            Log.InfoFormat("{0} Called {1}.", Tag, nameof(FetchRemoteConfigAsync));
            if (delayFetchUntilConsent && !ConsentConsumer.HasConsent) await WaitForConsent();
            fetch.Start();
        }

        return await fetch.Task;
    }

    private Task WaitForConsent()
    {
        if (consentWaiter is { } waiting) return waiting.Task;
        var waiter = consentWaiter = new TaskCompletionSource<bool>();
        ConsentConsumer.HasConsentChanged += StartFetchOperationOnHasConsentChanged;
        Log.WarningFormat("{0} Waiting for consent. Fetch will be started when consent is granted.", Tag);
        return waiter.Task;
    }

    private void StartFetchOperationOnHasConsentChanged(bool hasConsent)
    {
        if (!ConsentConsumer.HasConsent) return;
        ConsentConsumer.HasConsentChanged -= StartFetchOperationOnHasConsentChanged;
        var waiter = consentWaiter;
        consentWaiter = null;
        waiter?.TrySetResult(true);
    }

    private void CancelFetchOperation() => operation?.Cancel();
}
