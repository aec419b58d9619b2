using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;

namespace Norvella.Advertisements;

// Keeps the next ad ready. After a show or a failed preparation, the next preparation starts after a delay. The delay doubles each time, up
// to a limit, until an ad loads.
public abstract partial class AdUnitController<T>
{
    private const int MinRetryDelayMs = 1000;
    private const int MaxRetryDelayMs = 240000;

    private int retryDelayInterval = MinRetryDelayMs;

    /// <summary>Cancels the scheduled preparation; null while none is scheduled.</summary>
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

    public void Prepare() => Prepare(DefaultPlacement);

    public void Prepare(Action<bool>? prepareCallback) => Prepare(prepareCallback, DefaultPlacement);

    public void Prepare(Action<bool>? prepareCallback, string? placement)
    {
        prepareResultCallback += prepareCallback;
        if (CurrentProvider is { IsReady: true })
            SendPrepareCallback(true);
        else
            Prepare(placement);
    }

    public virtual void Prepare(string? placement) => _ = PrepareAsync(placement);

    /// <summary>Starts the scheduled preparation.</summary>
    protected virtual void Retry(string? placement) => Prepare(placement);

    private async Task PrepareAsync(string? placement)
    {
        if (IsBusy)
        {
            Log.InfoFormat("[{0}:{1}:Prepare] Prepare was called while showing or pending, is not allowed", Advertisements, Name);
            return;
        }

        currentPlacement = placement;
        if (prepareTask is { IsCompleted: false })
        {
            Log.InfoFormat("[{0}:{1}:Prepare] Prepare() was already running, doing nothing", Advertisements, Name);
            return;
        }

        try
        {
            prepareTask = PrepareInternal(placement, immediate: false);
            await prepareTask;
        }
        catch (Exception error)
        {
            Log.ErrorFormat("[{0}:{1}]: Exception while preparing:{2}. Stack:{3}", Advertisements, Name, error.Message, error.StackTrace);
        }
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
}
