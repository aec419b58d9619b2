/*
 * Turns a provider's state events into one awaitable outcome for PrepareOrTimeout. The constructor
 * subscribes, so it must run before Prepare, or an outcome reported during that call would be
 * missed; WaitAsync then starts the timer and awaits. OnStateChanged and TimeOutAfter compete to
 * complete the same task, and the first one wins because both use TrySetResult. The wait returns
 * no value: the caller reads IsReady afterwards, and the outcome only decides what is logged.
 */
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.Utility;

namespace Norvella.Advertisements;

/// <summary>
/// Waits until a provider reports the outcome of its preparation. After a timeout it stays subscribed, so that a late ad is still logged.
/// </summary>
internal sealed class ReadinessWait<T>
    where T : class, IAdResult
{
    private const string Caller = nameof(AdvertisementsExtensions.PrepareOrTimeout);

    private readonly IAdUnitProvider<T> provider;
    private readonly CancellationToken cancel;
    private readonly TimeTracker elapsed = new();
    private readonly string name;

    // True if the provider reported an outcome, false on timeout or cancellation. Continuations run later, never inside the provider's own
    // call.
    private readonly TaskCompletionSource<bool> completion = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public ReadinessWait(IAdUnitProvider<T> provider, CancellationToken cancel)
    {
        this.provider = provider;
        this.cancel = cancel;
        name = provider.GetType().Name;
        provider.StateChanged += OnStateChanged;
    }

    public async Task WaitAsync(long timeoutMs)
    {
        _ = TimeOutAfter(timeoutMs);
        var hasOutcome = await completion.Task;
        if (provider.IsReady)
            return;
        // Checked before hasOutcome, because cancellation also ends the delay with false and would
        // otherwise be logged as a timeout. A reported failure matches neither branch, since
        // LogOutcome logs it.
        if (cancel.IsCancellationRequested)
        {
            Log.InfoFormat(
                "[Advertisements : {0}] Cancellation requested  {1}, provider: {2} {3}",
                Caller,
                typeof(T).Name,
                name,
                AdvertisementsExtensions.RealtimeStamp
            );
        }
        else if (!hasOutcome)
        {
            Log.InfoFormat(
                "[Advertisements:{0}] Prepare TIMEOUT {4}ms passed for {1}, provider: {2} {3} IsReady=false (took {5})",
                Caller,
                typeof(T).Name,
                name,
                AdvertisementsExtensions.RealtimeStamp,
                timeoutMs,
                elapsed
            );
        }
    }

    private async Task TimeOutAfter(long timeoutMs)
    {
        // With a timeout of 0 or less the task completes at once, with false unless Prepare has
        // already reported an outcome. With 5000 it completes after five seconds, or earlier on
        // cancellation, which ends the delay without an exception.
        if (timeoutMs > 0)
        {
            await Clock
                .Delay(TimeSpan.FromMilliseconds(timeoutMs), cancel)
                .ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);
        }

        completion.TrySetResult(false);
    }

    private void OnStateChanged(AdState state)
    {
        // These two states are not outcomes. Any other one ends the wait, even Hidden, so a
        // provider hidden while loading does not hold the caller until the timeout.
        if (state is AdState.Preparing or AdState.Default)
            return;
        // Unsubscribed at the first outcome, so later shows and clicks of the provider are not
        // logged as preparations.
        provider.StateChanged -= OnStateChanged;
        completion.TrySetResult(true);
        LogOutcome(state);
    }

    private void LogOutcome(AdState state)
    {
        if (cancel.IsCancellationRequested)
        {
            Log.InfoFormat(
                "[Advertisements:{0}] Cancellation requested {1}, provider: {2}",
                "OnProviderStateChanged",
                typeof(T).Name,
                name
            );
            return;
        }

        // Both failure messages fill their placeholders from this array, so its order must match
        // {0} to {4} in each.
        object?[] details = [Caller, name, state, elapsed, AdvertisementsExtensions.RealtimeStamp];
        if (provider.IsReady)
        {
            Log.InfoFormat(
                "[Advertisements:{0}] Prepare SUCCESS for {1}, provider: {2} is ready after {3} {4}",
                Caller,
                typeof(T).Name,
                name,
                elapsed,
                AdvertisementsExtensions.RealtimeStamp
            );
        }
        else if (state == AdState.PrepareFailed)
            Log.InfoFormat("[Advertisements:{0}] Prepare FAILED for {1}, state:{2} after {3} {4}.", details);
        else
        {
            Log.InfoFormat(
                "[Advertisements:{0}] Prepare FAILED - didn't result with provider {1}  being ready, state:{2}, "
                    + "returning null after {3} {4}.",
                details
            );
        }
    }
}
