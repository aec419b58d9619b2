/*
 * Takes show requests for one ad unit, loads an ad if needed and hands the show to the current
 * provider. The overloads of Show end in Show(string), which drops the request while IsBusy holds
 * and otherwise marks it pending and starts ShowAsync. ShowAsync waits for loading and, if the
 * request is still pending, calls ShowInternal whatever the loading brought. ShowInternal reports
 * a missing provider or an exception through HandleShowFailed; otherwise the end of the show
 * arrives in StateChangedHandler.
 */
using System.Threading.Tasks;
using Driftrow.Engine;

namespace Norvella.Advertisements;

public abstract partial class AdUnitController<T>
{
    private bool isLoadingForShow;

    /// <summary>The callbacks of a failed show are running.</summary>
    private bool isReportingFailure;

    public void Show() => Show(DefaultPlacement);

    public void Show(Action<T>? resultCallback) => Show(resultCallback, DefaultPlacement);

    public void Show(Action<T>? resultCallback, string? placement)
    {
        Log.InfoFormat("[{0}:{1}] Received Show with callback", Advertisements, Name);
        // Added before the busy check, so the callback of an ignored request stays registered and
        // receives the result of the show under way.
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
        // Set before ShowAsync starts, because with a ready ad that method can run through to
        // ShowInternal without a pause, and it tests this flag.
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
                HandleShowFailed("No provider available");
                return;
            }

            LogProvider(provider);
            // HandleFinish detaches the provider after a show, so one that is still ready and
            // skips preparation must be attached again here.
            SubscribeTo(provider);
            // Set before the provider is called, so that a ShowFailed or Finished reported from
            // within its Show already counts as under way.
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

    private async Task ShowAsync(string? placement, bool isRepeated)
    {
        isLoadingForShow = true;
        // A caller that answers each failure with another show must not load without a pause.
        if (isRepeated)
            await Clock.Delay(MinRetryDelayMs);
        try
        {
            // Joins a running preparation, since starting another would cancel it.
            if (prepareTask is { IsCompleted: false })
                await prepareTask;
            else if (CurrentProvider is not { IsReady: true })
                await (prepareTask = PrepareInternal(placement, immediate: true));
        }
        catch (Exception error)
        {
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
        // A failed load comes here too, and ShowInternal turns it into a failed show if no
        // provider is left. If the request was dropped meanwhile, waiting prepare callbacks are
        // answered instead.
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
}
