using System.Collections;

namespace KyrraSDK.UI;

/// <summary>Routines for the timed animations of the prize screens.</summary>
internal static class Tween
{
    /// <summary>Calls <paramref name="apply"/> once per frame with the progress from 0, and with exactly 1 at the end.</summary>
    public static IEnumerator Run(float seconds, Action<float> apply)
    {
        for (var elapsed = 0f; elapsed < seconds; elapsed += Clock.Delta)
        {
            apply(elapsed / seconds);
            yield return null;
        }

        apply(1);
    }

    /// <summary>Slides a row of pages one page to the left. The button cannot be pressed meanwhile.</summary>
    public static IEnumerator SlidePage(UiElement content, float pageWidth, float seconds, Func<float, float> curve, Button button)
    {
        var start = content.Position;
        return Run(
            seconds,
            t =>
            {
                content.Position = start - new Vector2(pageWidth * (t < 1 ? curve(t) : 1), 0);
                button.Interactable = t >= 1;
            }
        );
    }
}
