namespace Driftrow.Engine;

/// <summary>The lifecycle state of a component; only the engine writes it.</summary>
internal sealed class ComponentState
{
    public bool IsCreated;
    public bool IsEnabled;
    public bool IsStarted;
    public bool IsTornDown;

    /// <summary>Whether the component has started a routine, which may still be running.</summary>
    public bool HasRoutines;

    /// <summary>Whether the component has received a contact; it then gets OnContactLeave even while disabled.</summary>
    public bool HasReceivedContact;

    /// <summary>The frame in which the component was last enabled; it gets no frame callbacks in that frame.</summary>
    public long EnabledSinceFrame;
}
