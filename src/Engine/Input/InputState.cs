using System.Numerics;

namespace Driftrow.Engine.Input;

/// <summary>
/// The state of keys and touches in this step. A step consumes the queued events up to the second change of the same key or finger, so a
/// click shorter than a step is down in one step and up in the next.
/// </summary>
public sealed class InputState : IHostService
{
    private readonly Queue<InputEvent> events = new();
    private readonly KeyStates keys = new();
    private readonly TouchStates touches = new();
    private string typed = "";

    internal KeyStates Keys => keys;

    internal TouchStates Touches => touches;

    internal Vector2 Wheel { get; private set; }

    internal string Typed => typed;

    /// <summary>Set by the UI while a text field has focus; letter keys then type text instead of steering.</summary>
    internal bool IsTyping { get; set; }

    /// <summary>Whether a text field had focus at the start of the step. The back key then only leaves the field.</summary>
    internal bool WasTyping { get; private set; }

    /// <summary>Set by the UI while a modal canvas is shown; presses, the wheel and the back key then don't reach the game.</summary>
    internal bool IsCaptured { get; set; }

    internal bool BackWentDown => keys.IsHeld(Key.Escape) && keys.HasChanged(Key.Escape) && !WasTyping;

    internal bool PointerWentDown => touches.Of(0)?.Phase == TouchPhase.Began;

    internal void Poll(IInputSource source) => source.Poll(events);

    void IHostService.OnInput()
    {
        keys.BeginStep();
        touches.BeginStep();
        Wheel = Vector2.Zero;
        typed = "";
        WasTyping = IsTyping;
        while (events.TryPeek(out var next) && CanApplyInThisStep(next))
            Apply(events.Dequeue());
    }

    void IHostService.OnPause(bool paused) => events.Enqueue(InputEvent.FocusLost());

    private bool CanApplyInThisStep(InputEvent next) =>
        next.Type switch
        {
            InputEvent.Kind.KeyDown or InputEvent.Kind.KeyUp => !keys.HasChanged(next.Key),
            InputEvent.Kind.Press or InputEvent.Kind.Release or InputEvent.Kind.Move => !touches.HasChanged(next.Finger),
            InputEvent.Kind.FocusLost => !keys.HasAnyChanged && !touches.HasAnyChanged,
            _ => true,
        };

    private void Apply(InputEvent inputEvent)
    {
        switch (inputEvent.Type)
        {
            case InputEvent.Kind.Move:
                touches.Move(inputEvent.Finger, inputEvent.Position);
                break;
            case InputEvent.Kind.Press:
                touches.Press(inputEvent.Finger, inputEvent.Position);
                break;
            case InputEvent.Kind.Release:
                touches.Release(inputEvent.Finger, inputEvent.Position);
                break;
            case InputEvent.Kind.Wheel:
                Wheel += inputEvent.Position;
                break;
            case InputEvent.Kind.KeyDown:
                keys.Press(inputEvent.Key);
                break;
            case InputEvent.Kind.KeyRepeat:
                keys.Repeat(inputEvent.Key);
                break;
            case InputEvent.Kind.KeyUp:
                keys.Release(inputEvent.Key);
                break;
            case InputEvent.Kind.Text:
                typed += inputEvent.Typed;
                break;
            case InputEvent.Kind.FocusLost:
                keys.ReleaseAll();
                touches.CancelAll();
                break;
        }
    }
}
