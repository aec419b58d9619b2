namespace Driftrow.Tests.Playthrough;

internal enum VisitorMood
{
    HasQuest,
    Waits,

    /// <summary>Everything is there; a reward waits.</summary>
    IsHappy,
}
