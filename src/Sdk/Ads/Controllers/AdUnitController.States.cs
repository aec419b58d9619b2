/*
 * Receives state changes from the subscribed provider and from PrepareInternal, which calls
 * StateChangedHandler directly. The handler updates isCurrentlyShowing and isShowPending, raises
 * the matching event and sends the end of a show to HandleFinish or HandleShowFailed. An end
 * report that arrives while both flags are clear reaches only the StateChanged listeners.
 */
using Driftrow.Engine;

namespace Norvella.Advertisements;

// Translates the current provider's state changes into the controller's events.
public abstract partial class AdUnitController<T>
{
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
                // During a show the notice is held until the finish callbacks have run. It is
                // assigned, not added, so two Ready reports in one show give one notice.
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
            case AdState.ShowFailed when isUnderWay:
                HandleShowFailed("Show Failed");
                break;
            case AdState.Clicked:
                Guard.Raise(Clicked);
                break;
            case AdState.Finished when isUnderWay:
                // The result may be null here; HandleFinish then creates a default one.
                HandleFinish(CurrentProvider?.CurrentResult);
                break;
        }

        // Runs after the switch and also for states that its guards reject, so listeners here see
        // more than the single events show.
        Guard.Raise(StateChanged, newState);
    }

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
