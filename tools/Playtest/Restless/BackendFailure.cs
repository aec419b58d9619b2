namespace Driftrow.Playtest.Restless;

/// <summary>The kind of intermittent backend failure that a run simulates.</summary>
public enum BackendFailure
{
    None,
    Down,
    Slow,
    Failing,
}
