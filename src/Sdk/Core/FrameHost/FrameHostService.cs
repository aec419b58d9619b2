using Driftrow.Engine;
using Norvella.Logging;
using Norvella.Utility;

namespace Norvella;

/// <summary>Owns a scene object that survives scene changes, and provides its frame callbacks and routines to other services.</summary>
[RequiredServices]
[InitializeAfterServices(typeof(ILoggerConfiguratorService))]
public sealed partial class FrameHostService : CoreService, IFrameHostService
{
    private FrameHostComponent? behaviour;

    /// <summary>Runs the main-thread callbacks that were queued before the frame host existed.</summary>
    public FrameHostService() => ThreadUtility.InvokeAwaitingCallbacks();

    public event Action? FrameUpdate;

    public event Action? LateFrameUpdate;

    public event Action<bool>? ApplicationPause;

    public event Action<bool>? ApplicationFocus;

    public event Action? ApplicationQuit;

    public event Action? Disable;

    protected override void Initialize()
    {
        behaviour = new SceneObject("Frame Host").Add<FrameHostComponent>(b => b.Service = this);
        Scenes.KeepAcrossScenes(behaviour.Object);
    }

    protected override void Deinitialize()
    {
        if (!behaviour.IsAlive())
            return;
        behaviour.StopAllRoutines();
        routines.Clear();
        delayedCalls.Clear();
        Scenes.Destroy(behaviour.Object);
        behaviour = null;
    }

    internal void RunFrame()
    {
        Guard.Raise(FrameUpdate);
        ThreadUtility.InvokeAwaitingCallbacks();
    }

    internal void RunLateFrame() => Guard.Raise(LateFrameUpdate);

    internal void RaisePause(bool paused) => Guard.Raise(ApplicationPause, paused);

    internal void RaiseFocus(bool focused) => Guard.Raise(ApplicationFocus, focused);

    internal void RaiseQuit() => Guard.Raise(ApplicationQuit);

    internal void RaiseDisable() => Guard.Raise(Disable);
}
