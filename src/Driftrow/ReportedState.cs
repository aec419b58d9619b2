namespace Driftrow;

/// <summary>The snapshot of the game that <see cref="StateReporter"/> prints.</summary>
/// <param name="Text">All visible UI text.</param>
/// <param name="Player">The player's position; null before the game scene has loaded.</param>
/// <param name="ArrowTarget">The position that the tutorial arrow points to.</param>
/// <param name="Screen">The type of the topmost open screen.</param>
/// <param name="Ad">The name of the full-screen ad that is showing.</param>
/// <param name="Points">The rewards balance, once the player is signed in.</param>
public sealed record ReportedState(
    long Frame,
    string Text,
    ReportedState.Control[] Controls,
    ReportedState.GroundPosition? Player,
    ReportedState.GroundPosition? ArrowTarget,
    double Money,
    int Wood,
    int Tiles,
    bool IsMinigameActive,
    string? Screen,
    bool IsGameCovered,
    string? Ad,
    double? Points
)
{
    public const string Prefix = "state ";

    /// <summary>Money from sales whose goods have not arrived yet.</summary>
    public double PendingMoney { get; init; }

    /// <summary>The total number of items that the player carries.</summary>
    public int Goods { get; init; }

    /// <summary>The pointer's position in pixels from the top left of the window.</summary>
    public int PointerX { get; init; }

    /// <inheritdoc cref="PointerX"/>
    public int PointerY { get; init; }

    /// <summary>A clickable control, with its position in pixels from the top left of the window.</summary>
    public sealed record Control(string Name, string Text, int X, int Y);

    /// <summary>A position on the deck.</summary>
    public sealed record GroundPosition(float X, float Z);
}
