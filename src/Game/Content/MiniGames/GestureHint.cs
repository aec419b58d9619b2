/*
 * Shows a looping hand animation once the player has been expected to make a gesture for a while.
 * Build creates the picture with an Animator and this component, and takes a callback that reports
 * the expected gesture. Each frame, OnFrame polls it, advances the wait and plays the state named
 * after the gesture, or None, which hides the hand.
 */
using Driftrow.Widgets;
using static Driftrow.Content.Models.Animals.Motion;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.MiniGames;

/// <summary>A hand that demonstrates the gesture that a mini-game is waiting for.</summary>
internal sealed class GestureHint : Component
{
    /// <summary>Seconds until the hand appears: longer than players pause between two strokes, so that it doesn't flash up then.</summary>
    private const float Delay = 0.8f;

    /// <summary>
    /// States are found by the enum value's name, so each gesture needs an entry here. All hints
    /// share this controller.
    /// </summary>
    private static readonly AnimatorController controller = new(
        State(Gesture.None, 1, static (rig, _) => rig["Hand"].Fade(0)),
        State(Gesture.Tap, 0.5f, static (rig, time) => Press(rig, Bump(time, 0, 1))),
        State(Gesture.Hold, 1.8f, static (rig, time) => Press(rig, Ease(time, 0, 0.15f) - Ease(time, 0.9f, 1))),
        State(Gesture.SwipeRight, 1.2f, static (rig, time) => Stroke(rig, time, new Vector2(420, 0))),
        State(Gesture.FlickUp, 0.9f, static (rig, time) => Stroke(rig, time, new Vector2(0, 300))),
        State(Gesture.SideToSide, 1.4f, static (rig, time) => rig["Hand"].Move(220 * Wave(time), 0).Rotate(0, 0, -12 * Wave(time)))
    )
    {
        // Matches the unscaled clock that OnFrame uses for the wait.
        IsUnscaled = true,
    };

    private Func<Gesture> getGesture = null!;
    private float waitingTime;

    public enum Gesture
    {
        None,
        Tap,
        Hold,
        SwipeRight,
        FlickUp,
        SideToSide,
    }

    /// <param name="getGesture">Returns the gesture to show; called every frame.</param>
    public static UiElement Build(Func<Gesture> getGesture)
    {
        // The poses look the picture up as "Hand". They move it inside the outer stack, which
        // keeps the position on screen.
        var hint = Stack(Picture(Icons.Of("hand"), 170).Named("Hand")).Named("Gesture").Sized(170, 170).At(Anchors.Bottom, 0, 230);
        hint.Object.Add<Animator>(static animator => animator.Controller = controller);
        hint.Object.Add<GestureHint>(component => component.getGesture = getGesture);
        return hint;
    }

    protected override void OnEnabled() => waitingTime = 0;

    protected override void OnFrame()
    {
        var gesture = getGesture();
        // Only None restarts the wait; a change from Tap to Hold after the delay shows the new
        // gesture at once.
        waitingTime = gesture == Gesture.None ? 0 : waitingTime + Clock.UnscaledDelta;
        Get<Animator>()!.Play((waitingTime > Delay ? gesture : Gesture.None).ToString());
    }

    private static AnimatorState State(Gesture gesture, float seconds, Pose pose) =>
        new(gesture.ToString(), new Clip(seconds, pose, loops: true));

    /// <summary>
    /// Depth 0 is the raised hand at scale 1.1; depth 1 moves it by 30 and shrinks it to 0.85.
    /// </summary>
    private static void Press(Rig rig, float depth) => rig["Hand"].Move(0, 30 * depth).Scale(1.1f - (0.25f * depth));

    private static void Stroke(Rig rig, float time, Vector2 distance)
    {
        // Subtracting 0.5 centres the stroke: a swipe of 420 runs from -210 to 210. The hand fades
        // out before the clip loops, which hides the jump back.
        var position = distance * (Ease(time, 0.2f, 0.65f) - 0.5f);
        rig["Hand"].Move(position.X, position.Y).Fade(Ease(time, 0, 0.15f) - Ease(time, 0.8f, 1));
    }
}
