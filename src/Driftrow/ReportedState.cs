namespace Driftrow;

/// <summary>What <see cref="StateReporter"/> writes.</summary>
/// <param name="Text">The interface as a player reads it.</param>
/// <param name="Player">Null before the game scene.</param>
/// <param name="Beacon">What the tutorial's arrow points to.</param>
/// <param name="Screen">The type of the topmost open screen.</param>
/// <param name="Ad">The name of the full-screen ad that is showing.</param>
/// <param name="Points">The rewards balance, once the player is signed in.</param>
public sealed record ReportedState(
    long Frame,
    string Text,
    ReportedState.Control[] Controls,
    ReportedState.Place? Player,
    ReportedState.Place? Beacon,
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

    /// <summary>The money of a sale whose goods are still in the air.</summary>
    public double PendingMoney { get; init; }

    /// <summary>All that the player carries.</summary>
    public int Goods { get; init; }

    /// <summary>Something that can be pressed, in pixels from the upper left of the window.</summary>
    public sealed record Control(string Name, string Text, int X, int Y);

    /// <summary>A place on the deck.</summary>
    public sealed record Place(float X, float Z);
}
