/*
 * Supplies the weighted random actions of a run and the input helpers that they are built from.
 * DoRandomAction draws one action, lets it act on the app and then lets the game run for a moment.
 * Presses go through PressableControls and free clicks through IsSafeToClick, so that forbidden
 * controls are left alone. The actions share the seeded random source, the log and the current
 * app, which a restart replaces.
 */
using System.Numerics;
using Driftrow.Backend;
using Driftrow.Engine;
using Driftrow.Engine.Input;
using Driftrow.Engine.Ui;

namespace Driftrow.Playtest.Restless;

// The random actions: what the player presses, and what happens to the window, the app and the backend.
public sealed partial class RestlessPlayer
{
    private static readonly Key[] walkingKeys = [Key.Left, Key.Right, Key.Up, Key.Down];
    private static readonly string[] typedTexts = ["a@b.c", "12345", "Ann", "<size=9999>", "å", " "];
    private static readonly Vector2[] windowSizes = [new(540, 960), new(1280, 720), new(1080, 1920), new(800, 800), new(1920, 1080)];

    /// <summary>
    /// The list is built on first use, because a field initializer cannot refer to instance
    /// methods. The weights add up to 492, so a weight of 120 means about a quarter of the draws
    /// and a weight of 1 about one in 492.
    /// </summary>
    private (int Weight, Action Do)[] Actions =>
        field ??= [
            (120, PressRandomControl),
            (25, PressTwice),
            (30, ClickAnywhere),
            (30, DragAnywhere),
            (30, PressEscape),
            (50, WalkAnywhere),
            (40, WalkToRandomTrigger),
            (30, Wait),
            (8, TypeText),
            (5, ScrollWheel),
            (4, Minimise),
            (2, Resize),
            (2, LoseFocus),
            (1, Restart),
            (20, StartMinigame),
            (15, ExploreScreen),
            (8, VisitRewards),
            (3, SignUp),
            (3, BreakPiggyBank),
            (8, OpenChest),
            (1, Prestige),
            (10, UseTesterPanel),
            (25, TriggerRandomEvent),
            (8, SendTidalWaves),
            (8, CatchLootAnimal),
            (6, ToggleBackendFailure),
        ];

    private void DoRandomAction()
    {
        // The roll lies between 0 and 491, and the weights are subtracted in list order until it
        // turns negative. A roll of 130 leaves 10 after the first entry and -15 after the second,
        // which selects PressTwice. Reordering the list changes what a seed plays.
        var roll = random.Next(Actions.Sum(static action => action.Weight));
        if (GameManager.isMinigameActive && perception.OpenScreen is not { coversGame: true } && random.Next(3) == 0)
            PlayMinigame();
        else
            Actions.First(action => (roll -= action.Weight) < 0).Do();
        app.Run(RandomBetween(0.04, 0.6));
    }

    private void PressRandomControl() => Press(PressableControls());

    /// <summary>Presses a control with this caption or name and waits for its effect. Returns false if none can be pressed.</summary>
    private bool Press(string text)
    {
        // The text may match several controls, for example by object name and by caption; one of
        // them is then picked at random.
        if (
            Press(PressableControls().FindAll(choice => choice.Control.Object.Name == text || ScreenText.TextOf(choice.Control) == text))
            == null
        )
            return false;
        app.Run(0.7);
        return true;
    }

    /// <summary>
    /// Returns the clicked position, or null if there was nothing to choose from, so that callers
    /// can fall back to another action or press the same spot again.
    /// </summary>
    private Vector2? Press(List<(UiElement Control, Vector2 Position)> choices)
    {
        if (choices.Count == 0)
            return null;
        var (control, position) = Pick(choices);
        LogAction($"press \"{ScreenText.TextOf(control)}\" of {control.Canvas?.Object.Name}");
        app.Click(position);
        return position;
    }

    private static List<(UiElement Control, Vector2 Position)> PressableControls() =>
        ScreenText.Pressable().FindAll(static found => !ForbiddenControls.Contains(found.Control));

    /// <summary>Presses a control twice: the second press comes immediately or during the screen's closing animation.</summary>
    private void PressTwice()
    {
        if (Press(PressableControls()) is not { } position)
            return;
        // Zero to eight steps pass between the two presses.
        app.Step(random.Next(9));
        LogAction("press there again");
        // The first press may have changed what lies under this point, so it is checked again
        // before the second click.
        if (IsSafeToClick(position))
            app.Click(position);
    }

    private void ClickAnywhere()
    {
        var position = RandomScreenPosition();
        LogAction($"click at {position:0}");
        if (IsSafeToClick(position))
            app.Click(position);
    }

    private void DragAnywhere()
    {
        var (from, to) = (RandomScreenPosition(), RandomScreenPosition());
        LogAction($"drag from {from:0} to {to:0}");
        if (IsSafeToClick(from))
            app.Drag(from, to, RandomBetween(0.1, 2));
    }

    /// <summary>
    /// Only the topmost element hit counts. A point without any UI element passes, so clicks can
    /// reach the game world.
    /// </summary>
    private static bool IsSafeToClick(Vector2 position) =>
        UiInput.HitsAt(position).FirstOrDefault() is not { } top || !ForbiddenControls.Contains(top);

    private void PressEscape()
    {
        LogAction("Escape");
        app.PressKey(Key.Escape);
    }

    private void WalkAnywhere()
    {
        // Both picks may give the same key, which then goes down and up twice but is logged once.
        // Opposite keys are possible too.
        Key[] keys = [Pick(walkingKeys), Pick(walkingKeys)];
        LogAction($"hold {string.Join(" and ", keys.Distinct())}");
        Array.ForEach(keys, app.KeyDown);
        app.Run(RandomBetween(0.2, 2));
        // This press happens while the keys are still held, so a screen may open in the middle of
        // a walk.
        if (random.Next(4) == 0)
            PressRandomControl();
        Array.ForEach(keys, app.KeyUp);
    }

    private void Wait()
    {
        var seconds = RandomBetween(1, 7);
        LogAction($"wait {seconds:0.0} s");
        app.Run(seconds);
    }

    private void TypeText()
    {
        // Without a focused element there is nothing to type into, and the action ends without a
        // log entry.
        if (UiInput.Focused == null)
            return;
        var text = Pick(typedTexts);
        LogAction($"type \"{text}\"");
        app.Type(text);
    }

    private void ScrollWheel()
    {
        LogAction("scroll the mouse wheel");
        app.MoveTo(RandomScreenPosition());
        app.TurnWheel(random.Next(-6, 7));
    }

    private void Minimise() => Minimise(RandomTimeAway());

    private void Minimise(TimeSpan away)
    {
        LogAction($"minimise for {away}");
        watcher.Count("minimised");
        app.Window.IsMinimised = true;
        // One step runs while the window is minimised, before the clock jumps, and secondsAway
        // records the jump as absence.
        app.Step();
        app.Time.Advance(away.TotalSeconds);
        secondsAway += away.TotalSeconds;
        app.Window.IsMinimised = false;
    }

    private void Resize()
    {
        app.Window.Size = Pick(windowSizes);
        LogAction($"resize to {app.Window.Size}");
    }

    private void LoseFocus()
    {
        LogAction("press, and lose the focus");
        // The pointer goes down and is not released here before the focus is lost, which leaves a
        // press unfinished.
        app.Press(RandomScreenPosition());
        app.Step();
        app.LoseFocus();
    }

    private void Restart() => Restart(RandomTimeAway());

    private void Restart(TimeSpan away)
    {
        LogAction($"restart after {away}");
        watcher.Count("restart");
        // Restarting yields a new app object, which has to replace the old one before Start and
        // any later action use it.
        app = app.Restart(away);
        secondsAway += away.TotalSeconds;
        Start();
    }

    /// <summary>
    /// From two seconds to 30,000 seconds, which is 8 hours and 20 minutes.
    /// </summary>
    private TimeSpan RandomTimeAway() => TimeSpan.FromSeconds(Pick([2, 90, 1200, 30_000]));

    private void ToggleBackendFailure()
    {
        if (run.Failure == BackendFailure.None)
            return;
        isBackendFailing = !isBackendFailing;
        LogAction(isBackendFailing ? $"the backend is {run.Failure}" : "the backend is back");
        ApplyBackendFailure();
    }

    /// <summary>
    /// Sets state and delay together from the flag and the run's failure, so that switching back to
    /// None also clears an earlier delay. A slow backend counts as up and differs only by its
    /// delay, drawn anew on each call.
    /// </summary>
    private void ApplyBackendFailure()
    {
        var failure = isBackendFailing ? run.Failure : BackendFailure.None;
        if (failure != BackendFailure.None)
            watcher.Count($"backend {failure.ToString().ToLowerInvariant()}");
        LocalBackend.Current.SetState(
            failure switch
            {
                BackendFailure.Down => ServiceState.Absent,
                BackendFailure.Failing => ServiceState.Failing,
                _ => ServiceState.Up,
            }
        );
        // The longest delay exceeds every timeout.
        LocalBackend.Current.SetDelay(TimeSpan.FromSeconds(failure == BackendFailure.Slow ? Pick([2, 8, 45]) : 0));
    }

    private Vector2 RandomScreenPosition() => new(random.NextSingle() * app.Window.Size.X, random.NextSingle() * app.Window.Size.Y);
}
