/*
 * Builds a sign that holds a text plate with a tail and a column of dots, and passes these parts
 * to a CharacterDialog. BuildContent makes the elements and returns through its out parameters the
 * ones that Build must wire up. BubblePlacement refers to the dialog, so it is added after it.
 */
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.World;

/// <summary>Builds the speech and thought bubble above a character.</summary>
public static class SpeechBubble
{
    private const int SortOrder = 5;
    private const float Width = 480;
    private static readonly BoxLook plate = Style.Card with { Radius = 48 };
    /// <summary>
    /// The radius exceeds half the largest dot (40 / 2 = 20), which makes the dots round.
    /// </summary>
    private static readonly BoxLook dot = Style.Card with { Radius = 200 };

    /// <param name="character">The character that the bubble is attached to.</param>
    /// <param name="height">The bubble's height above the character's feet.</param>
    public static CharacterDialog Build(Transform character, float height)
    {
        var sign = Widget.Sign(
            character,
            new Vector3(0, height, 0),
            BuildContent(out var text, out var tail, out var dots).Out(out var panel)
        );
        sign.Object.Name = "Bubble";
        sign.SortOrder = SortOrder;
        sign.Pivot = new Vector2(0.5f, 0);
        // Must be added before the dialog, whose setup fetches it with Get.
        sign.Object.Add<Animator>(a => a.Controller = InterfaceStates.Bubble);
        var bubble = sign.Object.Add<CharacterDialog>(dialog =>
        {
            dialog.anim = sign.Get<Animator>()!;
            dialog.dialogText = text;
            dialog.player = text.Object.Add<Typewriter>();
            dialog.speechQuip = tail.Object;
            dialog.dialogDots = [.. dots.Select(d => d.Object)];
        });
        sign.Object.Add<BubblePlacement>(p =>
        {
            p.Dialog = bubble;
            p.Panel = panel;
            // The plate is the text's direct parent, so an element put between the two in
            // BuildContent would be taken for the plate.
            p.Plate = text.ParentElement!;
        });
        return bubble;
    }

    private static UiElement BuildContent(out Label text, out UiElement tail, out UiElement[] dots)
    {
        text = Text("", Style.Body, TextAlign.Center).Wide(Width);
        // The tail is a square turned by 45 degrees, about 62 units from corner to corner. The
        // negative margin below pulls it up over the plate, so that only its lower corner sticks
        // out as a pointer.
        tail = Make<UiElement>("Tail")
            .Sized(44, 44)
            .WithLook(plate with { Radius = 8, ShadowBlur = 0 })
            .With(t => t.Transform.LocalRotation = Angles.ToRotation(0, 0, 45));
        dots = [Dot(40), Dot(26), Dot(16)];
        var window = Column(
                Column(text).WithLook(plate).Padded((36, 26)),
                Row(tail).Aligned(Justify.Center).WithMargin((0, -26, 0, 0)),
                Column(dots).Spaced(6).Aligned(Justify.Start, Align.Center)
            )
            .Named("Window")
            .With(w => w.Pivot = new Vector2(0.5f, 0));
        return Column(window).Named("Panel");
    }

    private static UiElement Dot(float size) => Make<UiElement>("Dot").Sized(size, size).WithLook(dot);
}
