/*
 * Runs one activity for nested Enter and Exit calls, counted by a Semaphore. The first Enter goes
 * through the activity state when Core.States exists, otherwise straight to the window, and
 * completes in FinishEntering. The last Exit hides the window, leaves the state and completes in
 * CallExitCallbacks. While the state machine is not ready, flags record what is pending and its
 * events resume the work. Touch events from the plugins feed the same count. The fields have no
 * locking, so calls belong on one thread.
 */
using Norvella.Logging;

namespace Norvella;

/// <summary>
/// Counts nested Enter and Exit calls. Only the first Enter and the last Exit affect the state service and the activity window. This app has
/// neither, so only the count and the callbacks remain.
/// </summary>
[RequiredServices]
[InitializeAfterServices(typeof(ILoggerConfiguratorService), typeof(IStateService), typeof(IUIService))]
public sealed class ActivityService : AsyncCoreService, IActivityService
{
    private readonly Semaphore entered = new();
    private ActivityConfig config = new();
    private Action<bool>? enterCallback;
    private Action<bool>? exitCallback;
    private bool enterWithTransition;
    /// <summary>
    /// Remembers the choice of a postponed Exit, whose hide starts later in OnActivityStateActive.
    /// </summary>
    private bool lastExitStateWithTransition;
    /// <summary>
    /// True from the first Enter until FinishEntering; while it is set, callbacks of further Enter
    /// calls are queued.
    /// </summary>
    private bool isEntering;
    private IState? activityState;
    private bool isAwaitingStateTransition;
    private bool isAwaitingStateMachineStartup;
    private bool isAwaitingStateTransitionDuringExit;
    private bool wasActivityStateAborted;

    public bool IsEntered => entered.IsLocked;

    public void Enter(Action<bool>? callback) => Enter(true, callback);

    public void Enter(bool withTransition = true, Action<bool>? callback = null)
    {
        Log.Info("Activity Enter");
        enterWithTransition = withTransition;
        entered.Raise();
        // The last Exit is still waiting for a state switch, so this Enter revokes it: the Exit
        // callbacks get false, the caller gets true, and the arriving state shows the window as if
        // no Exit had come.
        if (isAwaitingStateTransitionDuringExit)
        {
            isAwaitingStateTransitionDuringExit = false;
            CallExitCallbacks(false);
            callback?.Invoke(true);
            return;
        }

        if (entered.Value > 1)
        {
            Log.InfoFormat("Activity was already entered. Raising entered state to '{0}'", entered.Value);
            // A second Enter makes the count 2. While entering is under way its callback waits for
            // the shared result; afterwards it gets true at once.
            if (isEntering)
                enterCallback += callback;
            else
                callback?.Invoke(true);
            return;
        }

        // Set before the calls below because showing can complete synchronously, and
        // FinishEntering clears both fields.
        isEntering = true;
        enterCallback += callback;
        if (Core.States != null)
            EnterActivityState();
        else
            ShowWindow(() => FinishEntering(true), OnShowCancelled);
    }

    public void Exit(Action<bool>? callback) => Exit(true, callback);

    public void Exit(bool withTransition = true, Action<bool>? callback = null)
    {
        Log.Info("Activity Exit");
        // Queued before the release so that the failure path answers it too. After Enter, Enter,
        // Exit(a), Exit(b) the count goes 1, 2, 1, 0, and a and b are both called when the last
        // Exit completes.
        exitCallback += callback;
        try
        {
            entered.Release();
        }
        catch (InvalidOperationException error)
        {
            CallExitCallbacks(false);
            Log.ErrorFormat("Trying to exit Activity when it was not entered.\n {0}", error);
            return;
        }

        if (IsEntered)
            Log.InfoFormat("Activity entered state released. Current entered state is '{0}'", entered.Value);
        else
            ExitActivity(withTransition);
    }

    protected override void Initialize(Action<bool> finished)
    {
        config = Core.Config.GetConfigNode<ActivityConfig>(ActivityConfig.ConfigKey);
        if (Core.States is { } states)
        {
            states.ActiveStateChanged += OnActiveStateChanged;
            states.StartSucceeded += OnStateMachineStarted;
        }

        if (Core.Plugins is { } plugins)
        {
            // Each disable event counts as an Enter and each enable event as an Exit, so they nest
            // with direct calls.
            plugins.System.DisableAllTouches += OnTouchesDisabled;
            plugins.System.EnableAllTouches += OnTouchesEnabled;
        }

        finished(true);
    }

    protected override void Deinitialize(Action finished)
    {
        // Mirrors Initialize; a handler left subscribed would keep this service reachable and
        // reacting to events after shutdown.
        if (Core.States is { } states)
        {
            states.ActiveStateChanged -= OnActiveStateChanged;
            states.StartSucceeded -= OnStateMachineStarted;
        }

        if (Core.Plugins is { } plugins)
        {
            plugins.System.DisableAllTouches -= OnTouchesDisabled;
            plugins.System.EnableAllTouches -= OnTouchesEnabled;
        }

        finished();
    }

    private void OnTouchesDisabled() => Enter();

    private void OnTouchesEnabled() => Exit();

    private void EnterActivityState()
    {
        var states = Core.States!;
        // Entering needs a started machine that is not in mid-switch. The first two cases wait for
        // StartSucceeded, the third for ActiveStateChanged, and both handlers call this method
        // again.
        if (states.IsShuttingDown)
        {
            Log.Warning("Activity attempting to enter activity state while state machine is shutting down. This is a prohibited action.");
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
        // Also returns when there is no state machine. Retrying in mid-switch would just set the
        // waiting flag again.
        if (Core.States is not { IsSwitchingState: false } || Core.IsDeinitializing)
            return;
        if (isAwaitingStateTransition)
        {
            isAwaitingStateTransition = false;
            if (wasActivityStateAborted)
            {
                wasActivityStateAborted = false;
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
        // A postponed Exit has already brought the count to 0, so its flag keeps this arrival from
        // being taken for outside use.
        if (!IsEntered && !isAwaitingStateTransitionDuringExit)
        {
            Log.Warning(
                "Activity State became active without use of Core.Activity service. This is not recommended."
                    + "Use 'Core.Activity.Enter' instead of manipulating ActivityState yourself."
            );
            return;
        }

        if (activityState == null)
        {
            activityState = state;
            state.Exited += OnActivityStateExited;
        }

        if (isAwaitingStateTransitionDuringExit)
        {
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
        // At a count of 0 this is the normal end that LeaveState brings about. Above 0 something
        // else left the state, and the activity has to resume.
        if (!IsEntered)
            return;
        Log.Info("ActivityState exited. It will be resumed once next state is loaded.");
        wasActivityStateAborted = true;
        isAwaitingStateTransition = true;
        FindWindow()?.HideWithoutTransition();
    }

    private void ShowWindow(Action completed, Action cancelled)
    {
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
        // Exit lowers the count before it hides the window, so a count above 0 here means that the
        // cancel came from elsewhere.
        if (IsEntered)
        {
            Log.Error("Something is interfering with ActivityWindow while Activity is using it. This should never happen!");
        }

        // Exit also cancels the show; the pending Enter callbacks must still be called.
        if (isEntering)
            FinishEntering(false);
    }

    private void FinishEntering(bool result)
    {
        isEntering = false;
        Log.InfoFormat("Activity finish entering with result '{0}'", result);
        // Copied and cleared first, so a callback that calls Enter again queues into a fresh list
        // and nothing is called twice.
        var callbacks = enterCallback;
        enterCallback = null;
        callbacks?.Invoke(result);
    }

    private void ExitActivity(bool withTransition)
    {
        lastExitStateWithTransition = withTransition;
        if (StopWaitingForStates())
        {
            // The wait may also be for resuming an aborted state, when no Enter is pending.
            if (isEntering)
                FinishEntering(false);
            CallExitCallbacks(true);
        }
        else if (activityState == null && Core.States is { IsSwitchingState: true })
        {
            // The requested state may still be arriving and cannot be left yet;
            // OnActivityStateActive completes this Exit.
            isAwaitingStateTransitionDuringExit = true;
        }
        else
        {
            HideWindowAndLeaveState(withTransition);
        }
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

    private void HideWindowAndLeaveState(bool withTransition)
    {
        // The local keeps the state for the callbacks, since OnActivityStateExited may clear the
        // field before they run.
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
        // If Enter was called again in the meantime, the activity goes on and its state must stay.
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

    private void CallExitCallbacks(bool result)
    {
        Log.InfoFormat("Activity call exit callback with result '{0}'", result);
        // Emptied before the call, so an Exit made inside a callback is kept for its own result.
        var callbacks = exitCallback;
        exitCallback = null;
        callbacks?.Invoke(result);
    }

    private static IActivityWindow? FindWindow() => Core.GetService<IUIService>()?.GetWindow<IActivityWindow>();
}
