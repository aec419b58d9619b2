namespace Driftrow.Engine;

/// <summary>
/// A part of the engine that keeps its state in the host and takes part in the loop. It is made on the first
/// <see cref="Host.Get{T}"/>; services of one phase run in the order they were made.
/// </summary>
public interface IHostService
{
    /// <summary>First of all: what the player did since the last frame.</summary>
    void OnInput() { }

    /// <summary>After the components' physics steps: contacts.</summary>
    void OnPhysics() { }

    /// <summary>After the late steps: whatever follows from where things ended up, such as layouts.</summary>
    void OnLate() { }

    /// <summary>After the destroyed were removed.</summary>
    void OnFrameEnd() { }

    void OnPause(bool paused) { }

    /// <summary>After the scenes are gone: the last chance to store something.</summary>
    void OnQuit() { }

    /// <summary>After the quit steps of all services: files are closed.</summary>
    void OnClosed() { }
}
