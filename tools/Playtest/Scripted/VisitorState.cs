namespace Driftrow.Playtest.Scripted;

internal enum VisitorState
{
    Offered,
    InProgress,

    /// <summary>The quest is complete and its reward can be collected.</summary>
    Completed,
}
