/*
 * Builds signs on world-space canvases. Floating texts and damage numbers go through
 * BuildPopUpText, which adds the PopUpFade animation, while the resource icon is only wrapped in a
 * canvas and stays still. The texts start empty and the picture without an image, so their content
 * has to be set after creation. Only the damage number carries its own DestroyAfter.
 */
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Effects;

/// <summary>Floating texts, damage numbers and resource icons that pop up in the world.</summary>
public static class Signs
{
    internal static readonly TextLook Money = Style.Title with
    {
        Size = 64,
        Color = Color.Hex(0xFFE45C),
        OutlineColor = Color.Hex(0x8A4B12),
        Outline = 0.12f,
    };

    private static readonly TextLook plainText = Style.Title with { Size = 60, Outline = 0.12f };
    private static readonly TextLook damage = Style.Title with
    {
        Size = 84,
        Color = Color.Hex(0xFFF0C9),
        BottomColor = Color.Hex(0xFFB03A),
        OutlineColor = Color.Hex(0xA32A1C),
        Outline = 0.12f,
    };

    public static Template FloatingText() => new("Floating Text", () => BuildPopUpText("Floating Text", plainText, 1, new Vector2(0, 110)));

    public static Template DamageNumber() =>
        new(
            "Damage Number",
            () =>
            {
                // One constant drives both the fade and the removal, so the number is destroyed
                // just as its alpha reaches 0.
                const float Seconds = 0.75f;
                // The sideways drift is drawn anew for each number, which spreads out hits that
                // land on the same spot.
                var number = BuildPopUpText("Damage Number", damage, Seconds, new Vector2(Chance.Range(-70, 70), 130));
                number.Add<DestroyAfter>(e => e.Seconds = Seconds);
                return number;
            }
        );

    /// <summary>A resource icon with its amount.</summary>
    public static Template Resource() =>
        new(
            "Resource",
            () =>
                WrapInWorldCanvas(
                    "Resource",
                    Stack(
                            Picture(null, 90),
                            Text("", plainText with { Size = 46 }).With(t => t.Wraps = false).At(Anchors.BottomRight, 24, -18)
                        )
                        .Sized(90, 90)
                )
        );

    private static SceneObject BuildPopUpText(string name, TextLook look, float seconds, Vector2 movement)
    {
        var text = Text("", look, TextAlign.Center).With(t => t.Wraps = false);
        var sign = WrapInWorldCanvas(name, text);
        sign.Add<PopUpFade>(r =>
        {
            // The animation moves and scales the text inside the canvas. It must not get the
            // canvas itself, whose scale converts units and would be overwritten.
            r.Sign = text;
            r.Seconds = seconds;
            r.Movement = movement;
        });
        return sign;
    }

    private static SceneObject WrapInWorldCanvas(string name, UiElement content)
    {
        var canvas = Make<Canvas>(name);
        canvas.Kind = CanvasKind.World;
        // Converts canvas units to world units, so font sizes, offsets and the pop-up movement
        // above are all given in canvas units.
        canvas.Transform.LocalScale = new Vector3(Style.UnitInWorld);
        canvas.Put(content);
        return canvas.Object;
    }
}
