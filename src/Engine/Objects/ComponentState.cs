namespace Driftrow.Engine;

/// <summary>How far a component has come in its life; only the engine writes it.</summary>
internal sealed class ComponentState
{
    public bool IsCreated;
    public bool IsOn;
    public bool IsStarted;
    public bool IsEnded;

    /// <summary>The frame in which it was last switched on: nothing steps in that frame.</summary>
    public long OnSinceFrame;
}
