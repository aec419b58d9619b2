namespace Driftrow.Engine.Storage;

public enum PreferenceProblem
{
    None,

    /// <summary>The stored values were damaged; those of the last good start are in use.</summary>
    RestoredFromCopy,

    /// <summary>The stored values were damaged, and there was no copy.</summary>
    Lost,

    /// <summary>The store can't be written, so this run's changes are not being saved.</summary>
    CannotWrite,
}
