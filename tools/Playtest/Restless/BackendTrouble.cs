namespace Driftrow.Playtest.Restless;

/// <summary>How the backend misbehaves, on and off, during a run.</summary>
public enum BackendTrouble
{
    None,
    Down,
    Slow,
    Failing,
}
