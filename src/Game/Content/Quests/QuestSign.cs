/*
 * Builds the sign over a quest giver and keeps it in step with the quest. Build creates the sign
 * under the given parent, then adds the component to that parent and hands it the visitor, the
 * sign and its icon. From then on OnFrame reads the quest anew each frame, so the sign follows a
 * change without subscribing to quest events.
 */
using Driftrow.Content.Motions;
using Driftrow.Content.World;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Quests;

/// <summary>The bouncing sign above a quest giver, which shows whether the quest is available, active or completed.</summary>
internal sealed class QuestSign : Component
{
    private const float Height = 2.6f;

    /// <summary>Above the price tags of the tiles behind the quest giver.</summary>
    private const int SortOrder = 3;

    private static readonly BoxLook plate = Style.Pill with { BorderWidth = 8 };

    private QuestCharacter visitor = null!;
    private SceneObject sign = null!;
    private Image icon = null!;

    public static void Build(QuestCharacter visitor, Transform parent)
    {
        var holder = new SceneObject("Quest Sign", parent) { Transform = { LocalPosition = new Vector3(0, Height, 0) } };
        Widget
            .Sign(holder.Transform, Vector3.Zero, Stack(Picture(Icons.Of("alert"), 70).Out(out var icon)).Sized(100, 100).WithLook(plate))
            .With(static s => s.SortOrder = SortOrder)
            .Object.Add<FadeOverPlayer>();
        holder.Add<Animator>(static a => a.Controller = HutStates.BouncingSign);
        // The component sits on the parent, because OnFrame switches the sign off and must still
        // run to switch it on again.
        parent.Object.Add<QuestSign>(s =>
        {
            s.visitor = visitor;
            s.sign = holder;
            s.icon = icon;
        });
    }

    protected override void OnFrame()
    {
        var quest = visitor.quest;
        // A visitor whose thoughts are null counts as one without a visible bubble, so the sign
        // still shows.
        sign.SetActive(!quest.completedAndCollected && visitor.thoughts is not { visible: true });
        // An inactive quest shows the alert, whatever its completed flag says.
        icon.Sprite = Icons.Of(
            (quest.active, quest.completed) switch
            {
                (true, true) => "gift",
                (true, false) => "scroll",
                _ => "alert",
            }
        );
    }
}
