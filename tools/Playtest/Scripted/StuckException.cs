namespace Driftrow.Playtest.Scripted;

/// <summary>Thrown when an automated player can make no more progress.</summary>
internal sealed class StuckException(string message) : Exception(message);
