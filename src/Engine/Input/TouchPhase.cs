namespace Driftrow.Engine.Input;

public enum TouchPhase
{
    Began,
    Moved,
    Stationary,
    Ended,

    /// <summary>The touch was aborted, for example by loss of focus. It must not count as a click.</summary>
    Cancelled,
}
