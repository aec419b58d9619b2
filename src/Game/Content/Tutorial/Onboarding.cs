/*
 * Assembles the tutorial's scene objects and wires them together. The instruction box, pointing
 * hand and two arrows are built first, because the FTUEManager and InstructionPlacement receive
 * them as references. TutorialSetup is then added to the manager's object and supplies the steps.
 * The hints run separately, in an OnboardingEventManager filled from the quest tables.
 */
using Driftrow.Content.Tables;
using Driftrow.Content.World;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using static Driftrow.Widgets.Widget;

namespace Driftrow.Content.Tutorial;

/// <summary>Builds the tutorial: the instruction box, the pointers, the step manager and the later one-time hints.</summary>
internal static class Onboarding
{
    private const int InstructionSortOrder = 5;
    private const int HandSortOrder = 60;

    public static void Build(QuestTables tables, Canvas hud)
    {
        var canvas = Make<Canvas>("Tutorial");
        canvas.SortOrder = InstructionSortOrder;
        // The HUD must already carry a HudCoverage here, or this line throws. Only the instruction
        // canvas is registered with it, not the hand's.
        hud.Get<HudCoverage>()!.Containers.Add(canvas);
        canvas
            .Put(Row(Text("", Style.Heading, TextAlign.Center).Wide(520).Out(out var text)).Named("Instruction"))
            .WithLook(Style.Panel)
            .Padded((36, 22))
            .At(Anchors.Top)
            .Out(out var box);
        var handCanvas = Make<Canvas>("Tutorial Hand");
        handCanvas.SortOrder = HandSortOrder;
        handCanvas.Put(Stack(PointingHand().At(Anchors.Center))).At(Anchors.Center).Out(out var hand);
        var footArrow = FootArrow.Build();
        var arrow = TutorialArrow.Build();
        box.Object.Add<InstructionPlacement>(s => s.Arrow = arrow);
        var manager = new SceneObject("Tutorial Steps").Add<FTUEManager>(m =>
        {
            m.InstructionObject = box.Object;
            m.instructionText = text;
            m.pointerObjectWorld = footArrow;
            m.pointerObjectUI = hand;
            m.UIPointerOffset = new Vector3(70, -70, 0);
        });
        // The player is looked up when the event fires, so none has to exist during the build.
        manager.onAllOnboardingCompleted.AddPersistent(static () => FXManager.MakeConfetti(Player.instance!.Transform.Position));
        // It must sit on the manager's own object, since TutorialSetup finds the FTUEManager
        // there.
        manager.Object.Add<TutorialSetup>();
        // Rows that share a Hint become one event with their texts in table order: rows A, B, A
        // give event A with two thoughts and event B with one.
        new SceneObject("Hints").Add<OnboardingEventManager>(m =>
            m.events = [
                .. tables
                    .Hints.GroupBy(static row => row.Hint)
                    .Select(static lines => new OnboardingEventManager.OnboardingEvent
                    {
                        id = lines.Key,
                        thoughts = [.. lines.Select(static line => line.Text)],
                    }),
            ]
        );
    }
}
