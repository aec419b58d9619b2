namespace Driftrow.Playtest.Scripted;

internal enum VisitorState
{
    HasQuest,
    Waits,

    /// <summary>Everything is there; a reward waits.</summary>
    IsHappy,
}
