namespace Driftrow.Playtest.Scripted;

internal enum VisitorState
{
    HasQuest,
    Waits,

    /// <summary>The quest is complete and its reward can be collected.</summary>
    IsHappy,
}
