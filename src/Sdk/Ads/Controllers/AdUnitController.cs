/*
 * Drives an ad unit from a show request to the reported result. Show marks the request pending,
 * ShowAsync loads an ad if none is ready, and ShowInternal hands over to the provider, whose later
 * state changes come back through StateChangedHandler. HandleFinish is the common end of
 * successful and failed shows; HandleShowFailed builds a failed result before calling it. The
 * flags isShowPending and isCurrentlyShowing tie these steps together: they hold off new requests
 * and decide whether an end report counts. After the callbacks, RunDelayedExecutions sends a
 * held-back Ready and may schedule the next preparation.
 */
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.Advertisements.Events;

namespace Norvella.Advertisements;

/// <summary>
/// Shows the ads of one unit and keeps the next one ready. The end of a show is reported once: first to the selector, then to the listeners
/// of <see cref="Finished"/>, then to the caller's result callback.
/// </summary>
public abstract partial class AdUnitController<T> : AdUnitControllerBase<T>, IAdUnitController<T>
    where T : class, IAdResult
{
    public const string DefaultPlacement = "default";

    /// <summary>Actions deferred until the current show ends.</summary>
    private Action? executeOnFinished;
    /// <summary>
    /// Used for the log only; it is not reset when a show ends.
    /// </summary>
    private int showIgnoredCount;
    /// <summary>
    /// True from the start of ShowAsync until its loading ends, even if the request is dropped
    /// meanwhile, so that a second ShowAsync is not started beside it.
    /// </summary>
    private bool isLoadingForShow;

    /// <summary>The callbacks of a failed show are running.</summary>
    private bool isReportingFailure;

    public virtual event Action? Ready;

    public virtual event Action? PrepareFailed;

    /// <summary>
    /// Raised by ShowInternal just before the provider is called, not by the provider's own
    /// WillShow state.
    /// </summary>
    public virtual event Action? WillShow;

    public virtual event Action? Showing;

    public virtual event Action? ShowFailed;

    public virtual event Action? Clicked;

    /// <summary>
    /// Raised for failed shows too, with WasSuccess set to false in the result.
    /// </summary>
    public virtual event Action<T>? Finished;

    /// <summary>
    /// Turns true just before the provider's Show is called, so it can precede the ad's appearance.
    /// </summary>
    public bool IsShowing => isCurrentlyShowing;

    /// <summary>Called when a preparation starts while nothing is shown.</summary>
    public Action? Preparing { get; set; }

    public virtual bool IsReady
    {
        get
        {
            if (CurrentProvider is { } provider)
                return provider.IsReady;
            // CurrentProvider is null before the first selection, after a preparation that found
            // no usable provider, and after Deinitialize.
            Log.InfoFormat(
                "[{0}] isReady returning false, as there is no provider (Selector not called? Or Prepare() not "
                    + "called with auto prepare off, or no providers)",
                Name
            );
            return false;
        }
    }

    public void Show() => Show(DefaultPlacement);

    public void Show(Action<T>? resultCallback) => Show(resultCallback, DefaultPlacement);

    public void Show(Action<T>? resultCallback, string? placement)
    {
        Log.InfoFormat("[{0}:{1}] Received Show with callback", Advertisements, Name);
        // This comes before the busy check, so an ignored request still has its callback answered,
        // with the result of the running show. Adding null changes nothing.
        finishedCallback += resultCallback;
        Show(placement);
    }

    public void Show(string? placement)
    {
        if (IsBusy)
        {
            Log.InfoFormat(
                "[{0}:{1}:Show] Show was called while showing or pending, ignoring (count={2}).",
                Advertisements,
                Name,
                ++showIgnoredCount
            );
            return;
        }

        currentPlacement = placement;
        // ShowAsync may reach ShowInternal before it first pauses, so the flag and the placement
        // must be in place by then.
        isShowPending = true;
        // An earlier show that was cancelled while its ad was loading goes on instead.
        if (!isLoadingForShow)
            _ = ShowAsync(placement, isRepeated: isReportingFailure);
    }

    /// <summary>Starts the show on the current provider, which reports the end later through a state change.</summary>
    protected virtual void ShowInternal(string? placement)
    {
        try
        {
            if (CurrentProvider is not { } provider)
            {
                Log.InfoFormat(
                    "[{0}:{1}:{2}] Current provider is null (returned from selector {3}), cannot show.",
                    Advertisements,
                    nameof(ShowInternal),
                    Name,
                    currentSelector?.GetType().Name
                );
                // A pending request whose preparation found no provider also ends here, so its
                // caller still gets a failed result.
                HandleShowFailed("No provider available");
                return;
            }

            LogProvider(provider);
            // Needed when the ad was ready and no preparation ran, because HandleFinish
            // unsubscribed from the provider after the show before.
            SubscribeTo(provider);
            // An end reported from inside provider.Show must find this flag set to be handled. It
            // also keeps IsBusy true once the WillShow state clears the pending flag.
            isCurrentlyShowing = true;
            Guard.Raise(WillShow);
            provider.Show(placement);
        }
        catch (Exception error)
        {
            Log.ErrorFormat(
                "[{0}:{1}:{2}] Exception while showing {3}. Stack {4}",
                Advertisements,
                Name,
                nameof(ShowInternal),
                error.Message,
                error.StackTrace
            );
            HandleShowFailed("Exception while showing: " + error.Message);
        }
    }

    /// <summary>Translates the current provider's state changes into the controller's events.</summary>
    protected override void StateChangedHandler(AdState newState)
    {
        if (newState is AdState.WillShow or AdState.Showing or AdState.Finished)
            LogState(newState);
        // Some providers report both ShowFailed and Finished for one show; only the first is handled.
        var isUnderWay = isCurrentlyShowing || isShowPending;
        switch (newState)
        {
            case AdState.Preparing when !isCurrentlyShowing:
                Guard.Raise(Preparing);
                break;
            case AdState.PrepareFailed:
                Guard.Raise(PrepareFailed);
                SendPrepareCallback(false);
                if (retryPrepareOnFailed)
                    _ = DelayedPrepareCall();
                break;
            case AdState.Ready:
                StopRetrying();
                // NotifyReady would answer prepare callbacks in the middle of a show, so it is
                // kept for RunDelayedExecutions. A repeated Ready overwrites the stored action and
                // does not add a second notice.
                if (isCurrentlyShowing)
                    executeOnFinished = NotifyReady;
                else
                    NotifyReady();
                break;
            case AdState.WillShow:
                isShowPending = false;
                break;
            case AdState.Showing:
                isCurrentlyShowing = true;
                isShowPending = false;
                Guard.Raise(Showing);
                break;
            // Handling this clears both flags, which is what makes the guard on Finished reject a
            // second end report for the same show.
            case AdState.ShowFailed when isUnderWay:
                HandleShowFailed("Show Failed");
                break;
            case AdState.Clicked:
                Guard.Raise(Clicked);
                break;
            case AdState.Finished when isUnderWay:
                HandleFinish(CurrentProvider?.CurrentResult);
                break;
        }

        Guard.Raise(StateChanged, newState);
    }

    protected override void HandleShowFailed(string reason)
    {
        isCurrentlyShowing = false;
        isShowPending = false;
        Guard.Raise(ShowFailed);
        // Reuses the provider's result if there is one, which keeps the details already in it.
        // With an empty description and the reason "Show Failed", a provider class named HouseAds
        // leaves "Show Failed Provider was: HouseAds".
        if (CurrentProvider is { CurrentResult: { } result } provider)
        {
            result.WasSuccess = false;
            result.ErrorDescription += $"{reason} Provider was: {provider.GetType().Name}";
        }
        else
        {
            Log.InfoFormat("[{0}:{1}] Show failed with reason: {2}", Advertisements, Name, reason);
            result = GetFailedResult(reason);
        }

        // Show(string) reads this flag, so a request made from the finish callbacks waits
        // MinRetryDelayMs before loading. RunDelayedExecutions yields before it does anything, so
        // its work falls outside the flag.
        isReportingFailure = true;
        HandleFinish(result);
        isReportingFailure = false;
    }

    protected override void HandleFinish(T? result)
    {
        // Cleared before the callbacks run, so that these flags do not block a new show requested
        // by one of them. A Finished state comes here directly, with the flags still set.
        isCurrentlyShowing = false;
        isShowPending = false;
        result ??= GetDefaultResult();
        if (CurrentProvider is { } provider)
        {
            result.ProviderType = provider.GetType();
            // Ignore the provider's state changes until a preparation selects it again.
            UnsubscribeFrom(provider);
        }

        Log.InfoFormat("[{0}:{1}] Finished state reached with result :{2}", Advertisements, Name, result);
        if (currentSelector != null)
            Guard.Run(() => currentSelector.OnFinished(result), currentSelector);
        InvokeFinished(result);
        SendResultCallback(result);
        // Not awaited: it yields first, so control returns to the caller before the deferred work
        // runs.
        _ = RunDelayedExecutions();
    }

    protected void InvokeFinished(T result) => Finished.CallEach(result, LogFinishError);

    /// <summary>
    /// Raises nothing when GetService returns null.
    /// </summary>
    protected void RaiseFullscreenAdShown() => Core.GetService<AdvertisementsService>()?.RaiseEvent<FullscreenAdShownEvent>();

    protected void RaiseFullscreenAdHidden(IAdResult result) =>
        Core.GetService<AdvertisementsService>()?.RaiseEvent<FullscreenAdHiddenEvent>();

    /// <summary>Loads an ad if none is ready, then shows it.</summary>
    private async Task ShowAsync(string? placement, bool isRepeated)
    {
        isLoadingForShow = true;
        // A caller that answers each failure with another show must not load without a pause.
        if (isRepeated)
            await Clock.Delay(MinRetryDelayMs);
        try
        {
            // A running preparation is joined, because a new one would cancel it. The task of a
            // new one is stored so that DelayedPrepare can see it and stand back.
            if (prepareTask is { IsCompleted: false })
                await prepareTask;
            else if (CurrentProvider is not { IsReady: true })
                await (prepareTask = PrepareInternal(placement, immediate: true));
        }
        catch (Exception error)
        {
            // Logging is enough, because the code below still runs and a pending request goes on
            // to ShowInternal, which reports its own failures.
            Log.ErrorFormat(
                "[{0}:{1}:{2}]: Exception while preparing {3}. Stack {4}",
                Advertisements,
                Name,
                nameof(Show),
                error.Message,
                error.StackTrace
            );
        }

        isLoadingForShow = false;
        // If the request was dropped during loading, nothing is shown. An immediate preparation
        // does not report success itself, so prepare callbacks still waiting get their answer
        // here.
        if (isShowPending)
            ShowInternal(currentPlacement);
        else if (prepareResultCallback != null)
            SendPrepareCallback(CurrentProvider is { IsReady: true });
    }

    private void LogProvider(IAdUnitProvider<T> provider) =>
        Log.InfoFormat(
            provider.IsReady
                ? "[{0}:{1}:{2}] Calling Show() using provider '{3}'."
                : "[{0}:{1}:{2}] Warning: Calling Show() when provider '{3}' is not ready. "
                    + "Please check .IsReady or use Prepare callback before calling Show().",
            Advertisements,
            Name,
            nameof(ShowInternal),
            provider.GetType().Name
        );

    private void NotifyReady()
    {
        // Prepare callbacks are answered and cleared before the Ready listeners run, so a
        // preparation requested by a listener starts with an empty list.
        SendPrepareCallback(true);
        Guard.Raise(Ready);
    }

    /// <summary>After the finish callbacks have returned, runs the deferred actions and then schedules the next preparation.</summary>
    private async Task RunDelayedExecutions()
    {
        await Task.Yield();
        // Taken and cleared before the call, so an action stored while this one runs is kept for
        // the end of the next show.
        var waiting = executeOnFinished;
        executeOnFinished = null;
        Guard.Raise(waiting);
        await Task.Yield();
        // Read only after both yields, so a Deinitialize in between, which clears it, keeps the
        // next preparation from being scheduled.
        if (prepareOnFinished)
            await DelayedPrepareCall();
    }

    /// <summary>
    /// Called before the handler's switch, so it logs the flags as they were before the change: the
    /// first WillShow of a requested show appears with showPending=True.
    /// </summary>
    private void LogState(AdState newState) =>
        Log.InfoFormat(
            "[{0}:{1}] StateChangedHandler newState={2} provider={3} hash={4} showPending={5} isShowing={6}",
            Advertisements,
            Name,
            newState,
            CurrentProvider?.GetType().Name ?? "null",
            CurrentProvider?.GetHashCode().ToString(System.Globalization.CultureInfo.InvariantCulture) ?? "null",
            isShowPending,
            isCurrentlyShowing
        );
}
