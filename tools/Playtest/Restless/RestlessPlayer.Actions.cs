using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Input;
using Driftrow.Engine.Physics;
using Driftrow.Engine.Ui;
using Driftrow.Playtest.Scripted;

namespace Driftrow.Playtest.Restless;

public sealed partial class RestlessPlayer
{
    private static readonly Key[] WalkingKeys = [Key.Left, Key.Right, Key.Up, Key.Down];
    private static readonly string[] Texts = ["a@b.c", "12345", "Ann", "<size=9999>", "å", " "];
    private static readonly Vector2[] WindowSizes = [new(540, 960), new(1280, 720), new(1080, 1920), new(800, 800), new(1920, 1080)];

    private (int Weight, Action Do)[] Actions =>
        field ??= [
            (120, PressSomething),
            (25, PressTwice),
            (30, ClickAnywhere),
            (30, DragAnywhere),
            (30, PressEscape),
            (50, WalkAnywhere),
            (40, WalkToSomething),
            (30, Wait),
            (8, Type),
            (5, TurnWheel),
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
            (25, CauseEvent),
            (6, ToggleBackendTrouble),
        ];

    private static List<(UiElement Control, Vector2 Place)> Pressable() =>
        ScreenText.Pressable().FindAll(static found => !ForbiddenControls.Contain(found.Control));

    private static bool IsSafe(Vector2 place) => UiInput.HitsAt(place).FirstOrDefault() is not { } top || !ForbiddenControls.Contain(top);

    private void Act()
    {
        var roll = random.Next(Actions.Sum(static action => action.Weight));
        if (GameManager.isMinigameActive && perception.OpenScreen is not { coversGame: true } && random.Next(3) == 0)
            PlayMinigame();
        else
            Actions.First(action => (roll -= action.Weight) < 0).Do();
        app.Run(Between(0.04, 0.6));
    }

    private void PressSomething() => Press(Pressable());

    private Vector2? Press(List<(UiElement Control, Vector2 Place)> choices)
    {
        if (choices.Count == 0)
            return null;
        var (control, place) = Pick(choices);
        Note($"press \"{ScreenText.TextOf(control)}\" of {control.Canvas?.Object.Name}");
        app.Click(place);
        return place;
    }

    /// <summary>Presses a control twice: the second press comes immediately or during the screen's closing animation.</summary>
    private void PressTwice()
    {
        if (Press(Pressable()) is not { } place)
            return;
        app.Step(random.Next(9));
        Note("press there again");
        if (IsSafe(place))
            app.Click(place);
    }

    private void ClickAnywhere()
    {
        var place = AnyPlace();
        Note($"click at {place:0}");
        if (IsSafe(place))
            app.Click(place);
    }

    private void DragAnywhere()
    {
        var (from, to) = (AnyPlace(), AnyPlace());
        Note($"drag from {from:0} to {to:0}");
        if (IsSafe(from))
            app.Drag(from, to, Between(0.1, 2));
    }

    private void PressEscape()
    {
        Note("Escape");
        app.PressKey(Key.Escape);
    }

    private void WalkAnywhere()
    {
        Key[] keys = [Pick(WalkingKeys), Pick(WalkingKeys)];
        Note($"hold {string.Join(" and ", keys.Distinct())}");
        Array.ForEach(keys, app.KeyDown);
        app.Run(Between(0.2, 2));
        if (random.Next(4) == 0)
            PressSomething();
        Array.ForEach(keys, app.KeyUp);
    }

    /// <summary>Walks into a trigger, such as a hut's door, a visitor or a price, and stays there for a moment.</summary>
    private void WalkToSomething()
    {
        if (!IsOnRaft)
            return;
        // Group by name, so that rare kinds of trigger are picked as often as common ones.
        var kinds = Scenes.FindAll<Collider>().Where(static zone => zone.IsTrigger).GroupBy(static zone => zone.Object.Name).ToList();
        if (kinds.Count == 0)
            return;
        var zone = Pick([.. Pick(kinds)]).Transform;
        if (random.Next(4) == 0)
            ClickHut();
        if (zone.IsAlive())
            WalkTo(zone, near: 0.7f);
        if (random.Next(6) == 0)
            OpenMap();
        app.Run(Between(0.3, 2.5));
    }

    private void Wait()
    {
        var seconds = Between(1, 7);
        Note($"wait {seconds:0.0} s");
        app.Run(seconds);
    }

    private void Type()
    {
        if (UiInput.Focused == null)
            return;
        var text = Pick(Texts);
        Note($"type \"{text}\"");
        app.Type(text);
    }

    private void TurnWheel()
    {
        Note("scroll the mouse wheel");
        app.MoveTo(AnyPlace());
        app.TurnWheel(random.Next(-6, 7));
    }

    private void Minimise()
    {
        var away = TimeAway();
        Note($"minimise for {away}");
        watcher.Count("minimised");
        app.Window.IsMinimised = true;
        app.Step();
        app.Time.Advance(away.TotalSeconds);
        secondsAway += away.TotalSeconds;
        app.Window.IsMinimised = false;
    }

    private void Resize()
    {
        app.Window.Size = Pick(WindowSizes);
        Note($"resize to {app.Window.Size}");
    }

    private void LoseFocus()
    {
        Note("press, and lose the focus");
        app.Press(AnyPlace());
        app.Step();
        app.LoseFocus();
    }

    private void Restart()
    {
        var away = TimeAway();
        Note($"restart after {away}");
        watcher.Count("restart");
        app = app.Restart(away);
        secondsAway += away.TotalSeconds;
        Start();
    }

    private TimeSpan TimeAway() => TimeSpan.FromSeconds(Pick([2, 90, 1200, 30_000]));

    private Vector2 AnyPlace() => new(random.NextSingle() * app.Window.Size.X, random.NextSingle() * app.Window.Size.Y);
}
