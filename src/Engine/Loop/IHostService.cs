namespace Driftrow.Engine;

/// <summary>
/// An engine service that keeps its state in the host and takes part in the frame loop. It is created by the first
/// <see cref="Host.Get{T}"/>; within a phase, services run in creation order.
/// </summary>
public interface IHostService
{
    /// <summary>Called at the start of each step, to process input.</summary>
    void OnInput() { }

    /// <summary>Called after the components' <see cref="Component.OnPhysicsStep"/>, to detect contacts.</summary>
    void OnPhysics() { }

    /// <summary>
    /// Called after the components' <see cref="Component.OnLateFrame"/>, for work that needs final positions, such as layout.
    /// </summary>
    void OnLate() { }

    /// <summary>Called at the end of each step, after destroyed objects are removed.</summary>
    void OnFrameEnd() { }

    void OnPause(bool paused) { }

    /// <summary>Called at quit, after the scenes are destroyed: the last chance to save data.</summary>
    void OnQuit() { }

    /// <summary>Called after <see cref="OnQuit"/> of all services, to close files.</summary>
    void OnClosed() { }
}
