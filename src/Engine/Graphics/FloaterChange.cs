namespace Driftrow.Engine.Graphics;

/// <summary>How a <see cref="Floater"/> changed in a step.</summary>
internal enum FloaterChange
{
    None,
    Drifted,

    /// <summary>The floater came to rest or started moving.</summary>
    OfRest,
}
