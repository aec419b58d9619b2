namespace Driftrow.Engine.Storage;

public enum PreferenceProblem
{
    None,

    /// <summary>The stored values were damaged; those of the last good start are in use.</summary>
    RestoredFromCopy,

    /// <summary>The stored values were damaged, and there was no copy.</summary>
    Lost,

    /// <summary>The disk takes no more values; this run will be forgotten.</summary>
    CannotWrite,
}
