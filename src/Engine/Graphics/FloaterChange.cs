namespace Driftrow.Engine.Graphics;

/// <summary>What the water must know of a floating thing after a step.</summary>
internal enum FloaterChange
{
    None,
    Drifted,

    /// <summary>It came to rest, or left from there.</summary>
    OfRest,
}
