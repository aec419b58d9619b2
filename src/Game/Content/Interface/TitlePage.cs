/*
 * Builds the title canvas: a row of separately animated letters above a caption and a progress
 * bar. The bar is handed out for the caller to advance, while the letters run by themselves, each
 * driven by its own component.
 */
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Interface;

/// <summary>The loading screen, with the game's title and a progress bar.</summary>
public static class TitlePage
{
    private static readonly TextLook titleLook = Style.Title with
    {
        Size = 226,
        Color = Color.Hex(0xFFF9E8),
        BottomColor = Color.Hex(0xFFC45C),
        OutlineColor = Color.Hex(0x17566E),
        Outline = 0.075f,
        Shadow = 0.05f,
    };

    public static Canvas Build() => Build(out _);

    public static Canvas Build(out ProgressBar bar)
    {
        var letters = Row().At(Anchors.Top, 0, -230);
        foreach (var letter in "Driftrow")
        {
            // Read before the letter is added, so the first letter gets 0 and the last gets 7.
            var index = letters.Transform.ChildCount;
            letters.Put(Text(letter.ToString(), titleLook)).Object.Add<TitleLetterAnimation>(f => f.Index = index);
        }

        return Make<Canvas>("Title")
            .WithChildren(
                letters,
                Column(
                        Text("Setting sail…", Style.Subtitle, TextAlign.Center),
                        Stack(Make<ProgressBar>().Out(out bar).Filling(14)).WithLook(Style.Pill).High(72)
                    )
                    .Wide(680)
                    .Spaced(14)
                    .At(Anchors.Bottom, 0, 120)
            );
    }

    /// <summary>Animates one letter of the title: it scales in after a delay that depends on its index, then bobs.</summary>
    private sealed class TitleLetterAnimation : Component
    {
        private const float PopTime = 0.45f;

        private float age;

        public int Index { get; set; }

        /// <summary>
        /// Applies the starting pose at once, so a letter is not seen at full size before its first
        /// frame.
        /// </summary>
        protected override void OnCreated() => Show();

        protected override void OnFrame()
        {
            // Unscaled time keeps the title moving even when the game's time is slowed or stopped.
            age += Clock.UnscaledDelta;
            Show();
        }

        private void Show()
        {
            // Letters start 0.06 seconds apart: the one with index 7 begins at 0.42 seconds and is
            // done at 0.87.
            var pop = Math.Clamp((age - (Index * 0.06f)) / PopTime, 0, 1);
            // Runs from 0 to 1 with an overshoot: at two thirds of the way the size is about 1.33.
            var size = 1 - (MathF.Cos(pop * MathF.PI * 1.5f) * (1 - pop));
            // Each letter trails the one before by 0.7 radians, so the bobbing travels along the
            // word.
            var wave = (age * 2.2f) - (Index * 0.7f);
            Get<Label>()!.Position = new Vector2(0, 14 * MathF.Sin(wave));
            // Keeps the scale above zero, where the transform could not be inverted.
            Transform.LocalScale = new Vector3(Math.Max(size, 0.001f));
            Transform.LocalAngles = new Vector3(0, 0, 4 * MathF.Cos(wave));
        }
    }
}
