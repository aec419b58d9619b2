/*
 * Holds the touches of the current step in a list, searched by finger. InputState calls BeginStep
 * first, which drops finished touches and resets the others, then feeds the step's events into
 * Press, Move, Release and CancelAll. An ended or cancelled touch thus stays readable until the
 * next step begins.
 */
using System.Numerics;

namespace Driftrow.Engine.Input;

/// <summary>The active touches in the order they began, and the position of the primary pointer.</summary>
internal sealed class TouchStates
{
    private readonly List<Touch> touches = [];

    public int Count => touches.Count;

    public bool HasAnyChanged => touches.Exists(static t => IsChange(t.Phase));

    /// <summary>The position of the primary pointer, pressed or not.</summary>
    public Vector2 Pointer { get; private set; }

    public Touch this[int index] => touches[index];

    public Touch? Of(int finger) => Find(finger) is var i and >= 0 ? touches[i] : null;

    public bool HasChanged(int finger) => Of(finger) is { } touch && IsChange(touch.Phase);

    public void BeginStep()
    {
        touches.RemoveAll(static t => t.Phase is TouchPhase.Ended or TouchPhase.Cancelled);
        for (var i = 0; i < touches.Count; i++)
            touches[i] = touches[i] with { Phase = TouchPhase.Stationary, Delta = Vector2.Zero };
    }

    public void Press(int finger, Vector2 position)
    {
        TrackPointer(finger, position);
        // A finger already in the list is not added again, so Find has at most one match.
        if (Find(finger) < 0)
            touches.Add(new Touch(finger, TouchPhase.Began, position, Vector2.Zero));
    }

    public void Move(int finger, Vector2 position)
    {
        TrackPointer(finger, position);
        Change(finger, position, TouchPhase.Moved);
    }

    public void Release(int finger, Vector2 position)
    {
        TrackPointer(finger, position);
        Change(finger, position, TouchPhase.Ended);
    }

    public void CancelAll()
    {
        for (var i = 0; i < touches.Count; i++)
            touches[i] = touches[i] with { Phase = TouchPhase.Cancelled };
    }

    /// <summary>
    /// Moved is no change, so many moves of a finger fit into one step, while a move after its
    /// press waits for the next and can't overwrite Began.
    /// </summary>
    private static bool IsChange(TouchPhase phase) => phase is not (TouchPhase.Moved or TouchPhase.Stationary);

    private void TrackPointer(int finger, Vector2 position)
    {
        // Runs even without a touch, so a mouse that moves with no button down still updates
        // Pointer.
        if (finger == 0)
            Pointer = position;
    }

    private void Change(int finger, Vector2 position, TouchPhase phase)
    {
        var i = Find(finger);
        if (i < 0 || (phase == TouchPhase.Moved && touches[i].Position == position))
            return;
        // Delta adds up over the step: moves from x = 10 to 13 and then 18 give 3, then 3 + 18 -
        // 13 = 8.
        touches[i] = new Touch(finger, phase, position, touches[i].Delta + position - touches[i].Position);
    }

    private int Find(int finger)
    {
        for (var i = 0; i < touches.Count; i++)
        {
            if (touches[i].Finger == finger)
                return i;
        }

        return -1;
    }
}
