namespace Driftrow.Engine;

/// <summary>How far a component has come in its life; only the engine writes it.</summary>
internal sealed class ComponentState
{
    public bool IsCreated;
    public bool IsEnabled;
    public bool IsStarted;
    public bool IsEnded;

    /// <summary>It has started a routine, which may still run.</summary>
    public bool HasRoutines;

    /// <summary>It was told of a contact, so it must hear of the end too, even when it is switched off by then.</summary>
    public bool HasReceivedContact;

    /// <summary>The frame in which it was last switched on: nothing steps in that frame.</summary>
    public long EnabledSinceFrame;
}
