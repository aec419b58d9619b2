/*
 * Drives the state machine into the activity state and reacts when that state arrives or is lost.
 * EnterActivityState either enters the state or sets a waiting flag; OnStateMachineStarted and
 * OnActiveStateChanged clear the flag and try again. Once the state is active,
 * OnActivityStateActive shows the window and finishes the Enter. If the state exits while the
 * activity is still entered, OnActivityStateExited hides the window and arranges a return after
 * the next state change. Exit shares the flags: it can cancel a wait or postpone itself until the
 * state arrives.
 */
namespace Norvella;

// Entering and leaving the activity state, for apps that have a state machine.
public sealed partial class ActivityService
{
    private IState? activityState;
    private bool isAwaitingStateTransition;
    private bool isAwaitingStateMachineStartup;
    private bool isAwaitingStateTransitionDuringExit;
    private bool wasActivityStateAborted;

    private void EnterActivityState()
    {
        var states = Core.States!;
        if (states.IsShuttingDown)
        {
            Log.Warning("Activity attempting to enter activity state while state machine is shutting down. This is a prohibited action.");
            // Handled like a machine that has not started yet, so the next StartSucceeded event
            // retries the entry.
            isAwaitingStateMachineStartup = true;
        }
        else if (!states.IsStarted)
        {
            Log.Info("Activity awaiting for state machine startup.");
            isAwaitingStateMachineStartup = true;
        }
        else if (states.IsSwitchingState)
        {
            Log.Info("Activity awaiting for end of state transition.");
            isAwaitingStateTransition = true;
        }
        else if (string.IsNullOrEmpty(config.activityStateKey))
        {
            Log.Error("Activity State in activity config is not configured. Check ActivityConfig.");
        }
        else
        {
            Log.InfoFormat("Enter ActivityState '{0}'", config.activityStateKey);
            states.EnterState(config.activityStateKey);
        }
    }

    private void OnStateMachineStarted()
    {
        if (!isAwaitingStateMachineStartup)
            return;
        isAwaitingStateMachineStartup = false;
        EnterActivityState();
    }

    private void OnActiveStateChanged(IState? previous, IState? current)
    {
        // A change reported in the middle of a switch is skipped, and a pending flag stays set for
        // a later event.
        if (Core.States is not { IsSwitchingState: false } || Core.IsDeinitializing)
            return;
        if (isAwaitingStateTransition)
        {
            isAwaitingStateTransition = false;
            if (wasActivityStateAborted)
            {
                wasActivityStateAborted = false;
                // The window comes back before the state is re-entered, so the app is covered
                // meanwhile; ShowWindow later completes at once if it finds the window visible.
                FindWindow()?.ShowWithoutTransition();
            }

            EnterActivityState();
        }
        else if (current != null && current.Key == config.activityStateKey)
        {
            Log.InfoFormat("ActivityState became active over '{0}'", previous);
            OnActivityStateActive(current);
        }
    }

    private void OnActivityStateActive(IState state)
    {
        if (!IsEntered && !isAwaitingStateTransitionDuringExit)
        {
            Log.Warning(
                "Activity State became active without use of Core.Activity service. This is not recommended."
                    + "Use 'Core.Activity.Enter' instead of manipulating ActivityState yourself."
            );
            return;
        }

        // The null check keeps Exited from being subscribed twice when the state is reported
        // active again.
        if (activityState == null)
        {
            activityState = state;
            state.Exited += OnActivityStateExited;
        }

        if (isAwaitingStateTransitionDuringExit)
        {
            // Exit came during the switch, so the pending Enter gets false before the window is
            // hidden and the state is left.
            isAwaitingStateTransitionDuringExit = false;
            FinishEntering(false);
            HideWindowAndLeaveState(lastExitStateWithTransition);
            return;
        }

        ShowWindow(
            () => FinishEntering(true),
            () =>
            {
                OnShowCancelled();
                Core.States?.ExitState(state);
            }
        );
    }

    private void OnActivityStateExited()
    {
        if (activityState != null)
            activityState.Exited -= OnActivityStateExited;
        activityState = null;
        if (!IsEntered)
            return;
        Log.Info("ActivityState exited. It will be resumed once next state is loaded.");
        // The pair makes the next finished state change show the window again and re-enter the
        // activity state.
        wasActivityStateAborted = true;
        isAwaitingStateTransition = true;
        FindWindow()?.HideWithoutTransition();
    }

    /// <returns>Whether entering was still waiting for the state machine, in which case there is no state to leave.</returns>
    private bool StopWaitingForStates()
    {
        if (!isAwaitingStateMachineStartup && !isAwaitingStateTransition)
            return false;
        Log.Info(
            isAwaitingStateMachineStartup
                ? "Exit Activity during state during state machine startup wait"
                : "Exit Activity during state transition wait"
        );
        isAwaitingStateMachineStartup = false;
        isAwaitingStateTransition = false;
        wasActivityStateAborted = false;
        return true;
    }
}
