namespace Driftrow.Engine.Graphics;

/// <summary>How a <see cref="Floater"/> changed in a step.</summary>
internal enum FloaterChange
{
    None,
    Moved,

    /// <summary>The floater came to rest or started moving.</summary>
    RestChanged,
}
