/*
 * Ends a show and reports its result. HandleShowFailed marks or creates a failed result and passes
 * it to HandleFinish, which informs the selector, the Finished listeners and the result callback
 * in that order. RunDelayedExecutions then runs the deferred work.
 */
using System.Threading.Tasks;
using Driftrow.Engine;

namespace Norvella.Advertisements;

public abstract partial class AdUnitController<T>
{
    protected override void HandleShowFailed(string reason)
    {
        // Cleared before ShowFailed is raised, so its listeners no longer find the failed show
        // running.
        isCurrentlyShowing = false;
        isShowPending = false;
        Guard.Raise(ShowFailed);
        if (CurrentProvider is { CurrentResult: { } result } provider)
        {
            result.WasSuccess = false;
            // Appended, so an error text that the provider already set is kept.
            result.ErrorDescription += $"{reason} Provider was: {provider.GetType().Name}";
        }
        else
        {
            Log.InfoFormat("[{0}:{1}] Show failed with reason: {2}", Advertisements, Name, reason);
            result = GetFailedResult(reason);
        }

        // The flag is true only during the synchronous part of HandleFinish, which includes the
        // selector and both result notifications.
        isReportingFailure = true;
        HandleFinish(result);
        isReportingFailure = false;
    }

    protected override void HandleFinish(T? result)
    {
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
        _ = RunDelayedExecutions();
    }

    /// <summary>After the finish callbacks have returned, runs the deferred actions and then schedules the next preparation.</summary>
    private async Task RunDelayedExecutions()
    {
        await Task.Yield();
        // The list is detached before it runs, so an action deferred meanwhile goes into a new
        // list and waits for the next finish.
        var waiting = executeOnFinished;
        executeOnFinished = null;
        Guard.Raise(waiting);
        await Task.Yield();
        if (prepareOnFinished)
            await DelayedPrepareCall();
    }
}
