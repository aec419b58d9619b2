using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;

namespace Norvella.Advertisements;

// The next preparation, after a failed one or after a show. Each wait is twice as long as the one before, up to a limit, until an ad loads.
public abstract partial class AdUnitController<T>
{
    private const int ShortestRetryDelay = 1000;
    private const int LongestRetryDelay = 240000;

    private int retryDelayInterval = ShortestRetryDelay;
    private CancellationTokenSource? retry;

    public override void Initialize(List<IAdUnitProvider<T>> suppliedProviders, ISelector<T>? selector)
    {
        base.Initialize(suppliedProviders, selector);
        foreach (var provider in suppliedProviders)
            provider.StateChanged += RetryAtOnce;
    }

    public override void Deinitialize()
    {
        StopRetrying();
        base.Deinitialize();
    }

    /// <summary>Starts the preparation that was waited for.</summary>
    protected virtual void Retry(string? placement) => Prepare(placement);

    /// <summary>An ad that comes after its preparation was given up need not wait, as when the player took long over a question.</summary>
    private void RetryAtOnce(AdState state)
    {
        if (state != AdState.Ready || retry == null)
            return;
        StopRetrying();
        Retry(currentPlacement);
    }

    private void StopRetrying()
    {
        retryDelayInterval = ShortestRetryDelay;
        retry?.Cancel();
        retry = null;
    }

    /// <summary>Prepares after a while. One such call waits at a time, however many failures ask for it.</summary>
    private async Task DelayedPrepareCall()
    {
        if (retry != null || Providers.Count == 0)
            return;
        var own = retry = new CancellationTokenSource();
        await Clock
            .Delay(retryDelayInterval, own.Token)
            .ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);
        if (own.IsCancellationRequested)
            return;
        retry = null;
        if (retryDelayInterval * 2 <= LongestRetryDelay)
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
