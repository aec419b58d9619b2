using System.Numerics;

namespace Driftrow.Tests.EndToEnd;

/// <summary>What a player does in several steps. The real game is not seeded, so offers and ads may come between.</summary>
internal sealed partial class RunningProgram
{
    /// <summary>A place in the window that the HUD leaves free.</summary>
    private static readonly Vector2 Thumb = new(300, 330);

    /// <summary>Answers that close a screen which has no other way out.</summary>
    private static readonly string[] WaysOut = ["Close", "Claim reward", "Continue", "No thanks", "Later", "Collect", "GET FREE LOOT"];

    /// <summary>Steers by dragging, slower near the target, until a condition holds.</summary>
    public void WalkUntil(string what, Func<ReportedState, ReportedState.GroundPosition?> target, Func<ReportedState, bool> isDone)
    {
        var end = State.Frame + (150 * FramesPerSecond);
        for (var leg = 0; !isDone(State); leg++)
        {
            Assert.True(
                State.Frame < end,
                $"Not reached: {what}. The player is at {State.Player}, the target at {target(State)}. The screen reads:\n{State.Text}"
            );
            if (State.IsGameCovered)
                LeaveScreens();
            var before = State.Player!;
            Steer(
                state => target(state) is { } place ? new Vector2(place.X - state.Player!.X, place.Z - state.Player.Z) : default,
                isDone,
                seconds: 2
            );
            // Something is in the way: round it, on alternating sides.
            if (!isDone(State) && target(State) is { } goal && Distance(before, State.Player!) < 0.3f && Distance(goal, before) > 2.5f)
            {
                var aside = Vector2.Normalize(new Vector2(before.Z - goal.Z, goal.X - before.X)) * (leg % 4 < 2 ? 3 : -3);
                Steer(_ => aside, isDone, seconds: 0.5);
            }
        }
    }

    /// <summary>Closes screens and ads until the raft is free.</summary>
    public void LeaveScreens()
    {
        for (var tries = 0; State.Screen != null || State.Ad != null; tries++)
        {
            Assert.True(tries < 30, $"{State.Ad ?? State.Screen} can't be left. The screen reads:\n{State.Text}");
            if (tries % 2 == 0)
                HoldKeys(0.1, "Escape");
            else if (WaysOut.Select(Find).FirstOrDefault(static found => found != null) is { } way)
                Click(way.X, way.Y);
            Wait(0.8);
        }
    }

    /// <summary>Presses a button of the HUD until what it opens is there.</summary>
    public void Open(string button, Func<ReportedState, bool> isOpen)
    {
        for (var tries = 0; !isOpen(State); tries++)
        {
            Assert.True(tries < 10, $"\"{button}\" opens nothing. The screen reads:\n{State.Text}");
            LeaveScreens();
            if (Find(button) is { } control)
                Click(control.X, control.Y);
            RunUntil(isOpen, 2);
        }
    }

    /// <summary>Types into the focused field, and presses Return.</summary>
    public void TypeAndSubmit(string text)
    {
        for (var length = 1; length <= text.Length; length++)
        {
            HoldKeys(
                0,
                text[length - 1] switch
                {
                    '@' => ["Shift_L", "at"],
                    '.' => ["period"],
                    var letter => [$"{letter}"],
                }
            );
            // Two presses of one key within the same millisecond would count as one, so each letter is awaited.
            var typed = $"[{text[..length]}]";
            Expect(typed, state => state.Text.Contains(typed));
        }

        HoldKeys(0, "Return");
    }

    private static float Distance(ReportedState.GroundPosition a, ReportedState.GroundPosition b) =>
        new Vector2(a.X - b.X, a.Z - b.Z).Length();

    public void Steer(Func<ReportedState, Vector2> way, Func<ReportedState, bool> isDone, double seconds)
    {
        screen.MovePointer((int)Thumb.X, (int)Thumb.Y);
        Wait(0.1);
        screen.SetButton(true);
        Wait(0.1);
        RunUntil(
            state =>
            {
                var left = way(state);
                var push = left.Length() < 0.3f ? default : Vector2.Normalize(left) * Math.Min(60, 4 + (left.Length() * 10));
                screen.MovePointer((int)(Thumb.X + push.X), (int)(Thumb.Y - push.Y));
                return isDone(state);
            },
            seconds
        );
        screen.SetButton(false);
    }
}
