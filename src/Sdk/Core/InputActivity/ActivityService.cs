using Norvella.Logging;

namespace Norvella;

/// <summary>
/// Counts nested Enter and Exit calls. Only the first Enter and the last Exit affect the state service and the activity window, if the app
/// has them.
/// </summary>
[RequiredServices]
[InitializeAfterServices(typeof(ILoggerConfiguratorService), typeof(IStateService), typeof(IUIService))]
public sealed partial class ActivityService : AsyncCoreService, IActivityService
{
    private readonly Semaphore entered = new();
    private ActivityConfig config = new();
    private Action<bool>? enterCallback;
    private Action<bool>? exitCallback;
    private bool enterWithTransition;
    private bool lastExitStateWithTransition;
    private bool isEntering;

    public bool IsEntered => entered.IsLocked;

    public void Enter(Action<bool>? callback) => Enter(true, callback);

    public void Enter(bool withTransition = true, Action<bool>? callback = null)
    {
        Log.Info("Activity Enter");
        enterWithTransition = withTransition;
        entered.Raise();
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
            if (isEntering)
                enterCallback += callback;
            else
                callback?.Invoke(true);
            return;
        }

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
            plugins.System.DisableAllTouches += OnTouchesDisabled;
            plugins.System.EnableAllTouches += OnTouchesEnabled;
        }

        finished(true);
    }

    protected override void Deinitialize(Action finished)
    {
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

    private void ExitActivity(bool withTransition)
    {
        lastExitStateWithTransition = withTransition;
        if (StopWaitingForStates())
        {
            if (isEntering)
                FinishEntering(false);
            CallExitCallbacks(true);
        }
        else if (activityState == null && Core.States is { IsSwitchingState: true })
        {
            isAwaitingStateTransitionDuringExit = true;
        }
        else
        {
            HideWindowAndLeaveState(withTransition);
        }
    }

    private void FinishEntering(bool result)
    {
        isEntering = false;
        Log.InfoFormat("Activity finish entering with result '{0}'", result);
        var callbacks = enterCallback;
        enterCallback = null;
        callbacks?.Invoke(result);
    }

    private void CallExitCallbacks(bool result)
    {
        Log.InfoFormat("Activity call exit callback with result '{0}'", result);
        var callbacks = exitCallback;
        exitCallback = null;
        callbacks?.Invoke(result);
    }
}
