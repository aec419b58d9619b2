/*
 * Builds the half-round gauge and its sweeping needle. The bands table drives the painted dial,
 * the labels, the multipliers and the clip events that tell the indicator which section the needle
 * is in, so picture and scoring stay in step. Build joins these parts and configures the bar.
 * Angles are in degrees from straight up, and radii are fractions of the dial's width.
 */
using static Driftrow.Engine.Ui.UiBuilder;
using static UIPowerBarCircle;

namespace Driftrow.Content.Kits.PowerBar;

/// <summary>The dial of the power bar. Its texture, its labels and the needle's animation events are generated from one table.</summary>
internal static class PowerGauge
{
    private const float Size = 860;
    private const float InnerRadius = 0.27f,
        OuterRadius = 0.46f;

    /// <summary>The sections from the centre outwards, mirrored on both sides, each with the angle at which it ends.</summary>
    private static readonly (Sections Section, float EndAngle, float Multiplier, int Color)[] bands =
    [
        (Sections.GREEN, 12, 5, 0x63C747),
        (Sections.YELLOW, 36, 3, 0xFFD24D),
        (Sections.ORANGE, 62, 2, 0xFF9A3C),
        (Sections.RED, 90, 1, 0xF2594A),
    ];

    /// <summary>
    /// Stops 4 degrees short of the last band's end, so the needle turns back at 86 while still
    /// inside that band.
    /// </summary>
    private static float MaxNeedleAngle => bands[^1].EndAngle - 4;

    public static UIPowerBarCircle Build()
    {
        var needle = Needle();
        // The texture has 512 pixels a side and is stretched to Size.
        var dial = Stack(Picture(new Sprite(ProceduralTexture.Of(512, DialColorAt)), Size))
            .Named("Gauge")
            .Sized(Size, Size)
            .WithChildren([.. Labels(), needle.Get<UiElement>(), Make<UiElement>("Hub").WithLook(Style.Coral).Sized(104, 104)]);

        return dial.Object.Add<UIPowerBarCircle>(bar =>
        {
            bar.numberOfClicksNeeded = 3;
            bar.moveSpeed = 0.9f;
            bar.animator = needle;
            bar.multipliers =
            [
                .. bands.Select(static band => new MultiplierAmount { section = band.Section, multiplier = band.Multiplier }),
            ];
        });
    }

    private static Animator Needle()
    {
        var look = new BoxLook
        {
            Fill = Style.Ink,
            Radius = 20,
            BorderWidth = 5,
            ShadowColor = Style.Shade(0.35f),
            ShadowBlur = 10,
            ShadowOffset = 4,
        };
        var needle = Make<UiElement>("Needle")
            .WithLook(look)
            .Sized(30, Size * 0.33f)
            .With(static e =>
            {
                // Puts the pivot at one end of the needle, so it swings around the hub instead of
                // spinning about its middle.
                e.Pivot = new Vector2(0.5f, 0);
                e.AnchorPivot = e.Pivot;
            });
        // The clip's events call this component.
        needle.Object.Add<UIPowerBarIndicator>();
        return needle.Object.Add<Animator>(static animator =>
            animator.Controller = new AnimatorController(new AnimatorState("Sweep", Sweep()))
        );
    }

    /// <summary>The needle's clip: from the left end to the right end and back, at constant speed.</summary>
    private static Clip Sweep()
    {
        // Time runs from 0 to 1: the angle is 86 at 0, -86 at 0.5 and 86 again at 1, so the loop
        // closes without a jump. The needle passes the centre at 0.25 and 0.75.
        var clip = new Clip(
            2,
            static (rig, time) => rig.Self.Rotate(0, 0, MaxNeedleAngle * ((4 * MathF.Abs(time - 0.5f)) - 1)),
            loops: true
        );
        // Finds when the needle crosses each border between neighbouring bands, before and after
        // both passes of the centre. For the border at 12 degrees the offset is 12 / 86 / 4 =
        // 0.035: at 0.215 the needle enters GREEN and at 0.285 it leaves for YELLOW. Three borders
        // give twelve events.
        var crossings =
            from pair in bands.Zip(bands.Skip(1))
            from middle in new[] { 0.25f, 0.75f }
            from side in new[] { -1, 1 }
            let time = middle + (side * pair.First.EndAngle / MaxNeedleAngle / 4)
            orderby time
            select (time, side < 0 ? pair.First.Section : pair.Second.Section);
        foreach (var (time, section) in crossings)
            clip.Call<UIPowerBarIndicator>(time, needle => needle.SetSection(section));
        return clip;
    }

    private static IEnumerable<UiElement> Labels()
    {
        // Runs from -3 to 3 for four bands: one label in the centre and three on each side.
        for (var index = 1 - bands.Length; index < bands.Length; index++)
        {
            var band = bands[Math.Abs(index)];
            // The middle of the band: index 1 gives (36 + 12) / 2 = 24, index -2 gives -49. Index
            // 0 is handled apart because it has no inner neighbour.
            var angle = index == 0 ? 0 : Math.Sign(index) * (band.EndAngle + bands[Math.Abs(index) - 1].EndAngle) / 2;
            // Sine gives x and cosine y, since angles are measured from the vertical.
            var (x, y) = MathF.SinCos(angle * Angles.ToRadians);
            var position = new Vector2(x, y) * Size * (InnerRadius + OuterRadius + 0.03f) / 2;
            yield return Text($"x{band.Multiplier}", Style.OnColor with { OutlineColor = Style.Ink })
                .At(Anchors.Center, position.X, position.Y);
        }
    }

    private static Color DialColorAt(Vector2 at)
    {
        const float Sharpness = 512;
        var from = new Vector2(at.X - 0.5f, 0.5f - at.Y);
        var radius = from.Length();
        var angle = MathF.Abs(MathF.Atan2(from.X, from.Y)) / Angles.ToRadians;
        // Positive inside the plate, a disc of radius 0.49 cut off flat slightly below the centre.
        var plate = MathF.Min(OuterRadius + 0.03f - radius, from.Y + 0.085f);
        // Leaves a white border 0.01 wide.
        var color = Color.Lerp(Color.White, Color.Lerp(Style.Cream, Style.Sand, at.Y * 1.7f), (plate - 0.01f) * Sharpness);

        // Mirrors the first band's end, so no gap is drawn at the centre line.
        var start = -bands[0].EndAngle;
        foreach (var band in bands)
        {
            // Multiplying by the radius turns the angle into an arc length, so the gap between
            // bands keeps the same width from inside to outside.
            var gap = (MathF.Min(angle - start, band.EndAngle - angle) * Angles.ToRadians * radius) - 0.004f;
            var inside = MathF.Min(gap, MathF.Min(radius - InnerRadius, OuterRadius - radius));
            color = Color.Lerp(color, Color.Hex(band.Color).Shade(0.72f + (radius * 0.75f)), inside * Sharpness);
            start = band.EndAngle;
        }

        return color.WithAlpha(Math.Clamp(plate * Sharpness, 0, 1));
    }
}
