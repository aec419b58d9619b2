/*
 * Lets any number of callers share one fetch. Each public method gets the current operation from
 * PrepareFetchOperation and passes through StartFetchOperation, which starts it or waits for
 * consent. The native answer arrives in OnFetchSucceeded or OnFetchFailed, which updates
 * RemoteConfig and signals the operation, and that in turn informs the callers.
 */
using System.Threading.Tasks;
using Norvella.Privacy;

namespace Norvella.Firebase;

// Starting, sharing and completing a fetch.
public abstract partial class NativeFirebaseRemoteConfig<TFetchData, TProxy>
{
    /// <summary>
    /// Kept after it has ended, and replaced at the next request.
    /// </summary>
    private FirebaseAsyncFetchOperation? operation;
    /// <summary>
    /// Prevents a second subscription to the consent event when several callers ask while consent
    /// is missing.
    /// </summary>
    private bool isWaitingForConsent;

    /// <summary>Whether the last fetch failed, so that its callers still have to learn of newer values.</summary>
    private bool hasFetchFailed;

    private bool delayFetchUntilConsent;

    /// <summary>
    /// Also true while a prepared operation waits for consent and no native call has been made.
    /// </summary>
    public bool IsFetching => operation is { IsCompleted: false };

    /// <summary>The shared analytics implementation, which provides the consent and exists before the services start.</summary>
    private static IConsentConsumer ConsentConsumer => (IConsentConsumer)FirebaseWrapper.Firebase;

    public void FetchRemoteConfig()
    {
        LogCall(nameof(FetchRemoteConfig));
        _ = FetchAndRaiseEvents();
    }

    public void FetchRemoteConfig(Action<IReadOnlyDictionary<string, string>>? successCallback, Action? failCallback)
    {
        LogCall(nameof(FetchRemoteConfig));
        var fetch = PrepareFetchOperation();
        // Handlers are attached before the start, because a fetch can fail within the call and its
        // event would be missed.
        fetch.Succeeded += successCallback;
        fetch.Failed += failCallback;
        StartFetchOperation();
    }

    public Task<IReadOnlyDictionary<string, string>?> FetchRemoteConfigAsync()
    {
        var fetch = PrepareFetchOperation();
        StartFetchOperation();
        // The local variable is returned rather than the field, which a callback may have replaced
        // if the fetch ended during the start.
        return fetch.Task;
    }

    public virtual void OnFetchSucceeded(TFetchData result)
    {
        LogCall(nameof(OnFetchSucceeded));
        if (!ParseDataFromResult(result))
        {
            SignalFail();
            return;
        }

        // Overrides go in before the signal, so that waiting callers already see them.
        ChekUseOverrideValues();
        operation?.SignalSuccess(RemoteConfig);
        // If one fetch fails and the next succeeds, the callers of the first were told of a
        // failure and hear nothing from the second operation. RemoteConfigUpdated is therefore
        // raised once with all keys.
        if (!hasFetchFailed)
            return;
        hasFetchFailed = false;
        OnFirebaseRemoteConfigUpdate([.. RemoteConfig.Keys]);
    }

    public virtual void OnFetchFailed(string? error)
    {
        Log.ErrorFormat("{0} {1}.", Tag, nameof(OnFetchFailed));
        if (!string.IsNullOrEmpty(error))
            Log.Error(error);
        SignalFail();
    }

    /// <summary>Copies a fetch result into <see cref="RemoteConfig"/>, and returns whether the values are usable.</summary>
    protected abstract bool ParseDataFromResult(TFetchData result);

    /// <summary>Starts a fetch on the native side.</summary>
    protected abstract void NativeFetchCall();

    private void SignalFail()
    {
        hasFetchFailed = true;
        operation?.SignalFail();
    }

    /// <summary>
    /// Joins an operation that is Ready or Running. After Success, Fail or Canceled a new one is
    /// needed, since an operation can run only once.
    /// </summary>
    private FirebaseAsyncFetchOperation PrepareFetchOperation() =>
        operation is { IsCompleted: false } current ? current : operation = new FirebaseAsyncFetchOperation(NativeFetchCall);

    private async Task FetchAndRaiseEvents()
    {
        // Null stands for a cancelled fetch as well as a failed one, so both raise the failure
        // event.
        if (await FetchRemoteConfigAsync() == null)
        {
            OnFirebaseRemoteConfigFetchFailed();
            return;
        }

        ChekUseOverrideValues();
        OnFirebaseRemoteConfigFetchSuccessful();
    }

    private void StartFetchOperation()
    {
        // A caller that joined a running fetch leaves here, so the native side is asked only once.
        if (operation is not { Status: FetchStatus.Ready })
            return;
        Log.InfoFormat("{0} Called {1}.", Tag, nameof(FetchRemoteConfigAsync));
        if (!delayFetchUntilConsent || ConsentConsumer.HasConsent)
        {
            operation.Start();
        }
        else if (!isWaitingForConsent)
        {
            isWaitingForConsent = true;
            ConsentConsumer.HasConsentChanged += StartFetchOperationOnHasConsentChanged;
            Log.WarningFormat("{0} Waiting for consent. Fetch will be started when consent is granted.", Tag);
        }
    }

    /// <summary>
    /// Reads the consent from its source rather than from the argument, and stays subscribed until
    /// it is granted. Then it starts the operation that has been waiting, with the handlers
    /// attached in the meantime.
    /// </summary>
    private void StartFetchOperationOnHasConsentChanged(bool hasConsent)
    {
        if (!ConsentConsumer.HasConsent)
            return;
        isWaitingForConsent = false;
        ConsentConsumer.HasConsentChanged -= StartFetchOperationOnHasConsentChanged;
        StartFetchOperation();
    }

    /// <summary>
    /// Affects a running fetch only; one that waits for consent stays Ready.
    /// </summary>
    private void CancelFetchOperation() => operation?.Cancel();
}
