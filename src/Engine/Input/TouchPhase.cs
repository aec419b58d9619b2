namespace Driftrow.Engine.Input;

public enum TouchPhase
{
    Began,
    Moved,
    Resting,
    Ended,

    /// <summary>Taken away, as by a window that lost the focus: it must not count as a click.</summary>
    Cancelled,
}
