/*
 * Tests how hints put their lines into the player's thoughts: in turn, with placeholders filled
 * in, and recorded as shown. Each test first calls Place, which swaps the manager of the scene for
 * one with two known hints, one of them without lines.
 */
using Driftrow.Engine;
using Hint = OnboardingEventManager.OnboardingEvent;

namespace Driftrow.Tests.Quests;

public sealed class HintTests : IDisposable
{
    private readonly Busy raft = new();

    private static string Thought => Player.instance!.thoughts!.dialog;

    public void Dispose() => raft.Dispose();

    private static void Place()
    {
        Scenes.Destroy(OnboardingEventManager.instance?.Object);
        new SceneObject("Hints").Add<OnboardingEventManager>(static m =>
            m.events = [new Hint { id = "MEET", thoughts = ["<name>, <uname>", "<lname>?", "<number>!"] }, new Hint { id = "SILENT" }]
        );
    }

    [Fact]
    public void The_lines_of_a_hint_follow_one_another_once_and_for_all()
    {
        Place();
        OnboardingEventManager.BeginEvent("MEET", "Bo", 2.5f);
        // The name goes in as given and, for uname, in upper case; the next line has it in lower
        // case.
        Assert.Equal("Bo, BO", Thought);
        raft.App.Run(6.2);
        Assert.Equal("bo?", Thought);
        raft.App.Run(6);
        Assert.Equal("2.5!", Thought);

        // A hint already shown stays silent; one without lines counts as shown although it says
        // nothing, and an unknown id is not recorded.
        OnboardingEventManager.BeginEvent("MEET", "Al", 1);
        OnboardingEventManager.BeginEvent("SILENT", "", 0);
        OnboardingEventManager.BeginEvent("UNKNOWN", "", 0);
        Assert.Equal("2.5!", Thought);
        Assert.Equal(
            (true, true, false),
            (
                OnboardingEventManager.HasShownEvent("MEET"),
                OnboardingEventManager.HasShownEvent("SILENT"),
                OnboardingEventManager.HasShownEvent("UNKNOWN")
            )
        );
        // What was shown outlasts the restart, so MEET leaves the thought empty.
        raft.Restart();
        Place();
        OnboardingEventManager.BeginEvent("MEET", "Bo", 0);
        Assert.Equal("", Thought);
    }

    [Fact]
    public void No_line_is_used_up_while_the_raft_is_out_of_view()
    {
        Place();
        GameManager.isMinigameActive = true;
        OnboardingEventManager.BeginEvent("MEET", "Bo", 0);
        Assert.False(OnboardingEventManager.HasShownEvent("MEET"));

        GameManager.isMinigameActive = false;
        OnboardingEventManager.BeginEvent("MEET", "Bo", 0);
        // Covered too soon, the first line comes again; once it was read, the second follows.
        foreach (var (seconds, next) in new[] { (1, "Bo, BO"), (4, "bo?") })
        {
            // One second is too short for a line to count as read, while four are enough; the 20
            // covered seconds add nothing, or the first round would already show the second line.
            raft.App.Run(seconds);
            GameManager.isMinigameActive = true;
            raft.App.Run(20);
            GameManager.isMinigameActive = false;
            raft.App.Step(2);
            Assert.Equal((next, true), (Thought, Player.instance!.thoughts!.visible));
        }
    }
}
