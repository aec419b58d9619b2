/*
 * Shows and hides the window and turns the outcome into the end of an Enter or Exit. A missing
 * window counts as success, so the callbacks still come and the state is still left. Hiding comes
 * before leaving: HideWindowAndLeaveState hands the state to OnHidden or OnHideCancelled, which
 * deal with it and then answer the Exit callbacks.
 */
namespace Norvella;

// Showing and hiding the window that covers the app during an activity.
public sealed partial class ActivityService
{
    private static IActivityWindow? FindWindow() => Core.GetService<IUIService>()?.GetWindow<IActivityWindow>();

    private void ShowWindow(Action completed, Action cancelled)
    {
        // The pattern fails for a missing UI service, a missing window and one that is already
        // visible. Nothing can or need be shown then, so completion is reported synchronously.
        if (FindWindow() is not { IsVisible: false } window)
        {
            Log.Info("Activity cannot show ActivityWindow. Reporting successful show anyways.");
            completed();
            return;
        }

        Log.Info("Activity show ActivityWindow");
        if (enterWithTransition)
            window.Show(completed, cancelled);
        else
            window.ShowWithoutTransition(completed, cancelled);
    }

    private void OnShowCancelled()
    {
        if (IsEntered)
        {
            Log.Error("Something is interfering with ActivityWindow while Activity is using it. This should never happen!");
        }

        // Exit also cancels the show; the pending Enter callbacks must still be called.
        if (isEntering)
            FinishEntering(false);
    }

    private void HideWindowAndLeaveState(bool withTransition)
    {
        // Captured now because the Exited handler clears the field, possibly before the hide
        // callback runs.
        var state = activityState;
        if (FindWindow() is not { } window)
        {
            Log.Info("Activity cannot hide ActivityWindow. Reporting successful hide anyways.");
            OnHidden(state);
            return;
        }

        Log.Info("Activity hide ActivityWindow");
        if (withTransition)
            window.Hide(() => OnHidden(state), () => OnHideCancelled(state));
        else
            window.HideWithoutTransition(() => OnHidden(state), () => OnHideCancelled(state));
    }

    private void OnHidden(IState? state)
    {
        Log.InfoFormat("Hide Activity Window Success. Leaving ActivityState '{0}'", state);
        LeaveState(state);
        CallExitCallbacks(true);
    }

    private void OnHideCancelled(IState? state)
    {
        Log.Info("Hide Activity Window Fail.");
        // A new Enter during the hide raises the count again and still needs the state, so it is
        // kept.
        if (!IsEntered)
        {
            Log.Info("Leaving ActivityState on exit cancel");
            LeaveState(state);
        }

        CallExitCallbacks(false);
    }

    private static void LeaveState(IState? state)
    {
        if (state != null)
            Core.States?.ExitState(state);
    }
}
