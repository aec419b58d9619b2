using System.Collections;
using Driftrow.Engine;

namespace Norvella;

/// <summary>Frames, application events, routines and delayed calls for services that have no scene object of their own.</summary>
[ServiceTypeKey("servicesFacade/servicesConfig/frameHostServiceType", "Norvella.FrameHostService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IFrameHostService : ICoreService
{
    event Action? FrameUpdate;

    /// <summary>Raised once a frame, after all per-frame work of the scene.</summary>
    event Action? LateFrameUpdate;

    event Action<bool>? ApplicationPause;

    event Action<bool>? ApplicationFocus;

    event Action? ApplicationQuit;

    event Action? Disable;

    /// <summary>Calls the callback once after a delay in real time.</summary>
    void InvokeAfterRealtime(float seconds, Action? callback);

    /// <summary>Calls the callback once after a delay in game time, which stops while the game is paused.</summary>
    void InvokeAfter(float seconds, Action? callback);

    void CancelInvokeAfter(Action callback);

    /// <returns>The handle, or null when the host object is gone.</returns>
    Routine? StartRoutine(IEnumerator routine);

    /// <param name="routine">The routine to run.</param>
    /// <param name="onFinished">Called with the routine once it has finished; not when it was stopped.</param>
    /// <returns>The handle, or null when the host object is gone.</returns>
    Routine? StartRoutine(IEnumerator routine, Action<IEnumerator> onFinished);

    void StopRoutine(IEnumerator routine);
}
