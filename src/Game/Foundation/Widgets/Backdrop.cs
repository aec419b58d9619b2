namespace Driftrow.Widgets;

/// <summary>What a screen does to the game behind it.</summary>
public enum Backdrop
{
    /// <summary>The game is darkened and can't be pressed.</summary>
    Shade,

    /// <summary>The game is seen as ever, but can't be pressed.</summary>
    Clear,

    /// <summary>The game goes on.</summary>
    None,
}
