namespace Driftrow.Widgets;

/// <summary>How a screen affects the game behind it.</summary>
public enum Backdrop
{
    /// <summary>The game is dimmed and pointer input is blocked.</summary>
    Shade,

    /// <summary>The game is fully visible, but pointer input is blocked.</summary>
    Clear,

    /// <summary>The game stays visible and playable.</summary>
    None,
}
