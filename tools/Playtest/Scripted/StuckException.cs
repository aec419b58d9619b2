namespace Driftrow.Playtest.Scripted;

/// <summary>The player can't get on.</summary>
internal sealed class StuckException(string message) : Exception(message);
