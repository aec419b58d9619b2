using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;

namespace Norvella.Advertisements;

// Schedules the next preparation after a failed one or after a show. The delay doubles each time, up to a limit, until an ad loads.
public abstract partial class AdUnitController<T>
{
    private const int MinRetryDelayMs = 1000;
    private const int MaxRetryDelayMs = 240000;

    private int retryDelayInterval = MinRetryDelayMs;
    private CancellationTokenSource? retryCancellation;

    public override void Initialize(List<IAdUnitProvider<T>> suppliedProviders, ISelector<T>? selector)
    {
        base.Initialize(suppliedProviders, selector);
        foreach (var provider in suppliedProviders)
            provider.StateChanged += RetryIfProviderReady;
    }

    public override void Deinitialize()
    {
        StopRetrying();
        base.Deinitialize();
    }

    /// <summary>Starts the scheduled preparation.</summary>
    protected virtual void Retry(string? placement) => Prepare(placement);

    /// <summary>Skips the retry delay when an ad loads after its preparation timed out, for example after a long consent dialog.</summary>
    private void RetryIfProviderReady(AdState state)
    {
        if (state != AdState.Ready || retryCancellation == null)
            return;
        StopRetrying();
        Retry(currentPlacement);
    }

    private void StopRetrying()
    {
        retryDelayInterval = MinRetryDelayMs;
        retryCancellation?.Cancel();
        retryCancellation = null;
    }

    /// <summary>Schedules a preparation after the retry delay, unless one is already scheduled.</summary>
    private async Task DelayedPrepareCall()
    {
        if (retryCancellation != null || Providers.Count == 0)
            return;
        var source = retryCancellation = new CancellationTokenSource();
        await Clock
            .Delay(retryDelayInterval, source.Token)
            .ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);
        if (source.IsCancellationRequested)
            return;
        retryCancellation = null;
        // The end of the running show schedules the next one.
        if (IsBusy)
            return;
        if (retryDelayInterval * 2 <= MaxRetryDelayMs)
        {
            Log.InfoFormat(
                "[{0}:{1}] Retrying prepare after {2} ms, increasing time to {3}",
                Advertisements,
                Name,
                retryDelayInterval,
                retryDelayInterval * 2
            );
            retryDelayInterval *= 2;
        }
        else
        {
            Log.InfoFormat("[{0}:{1}] Retrying prepare after {2} ms.", Advertisements, Name, retryDelayInterval);
        }

        Retry(currentPlacement);
    }
}
