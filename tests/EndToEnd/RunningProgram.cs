using System.Diagnostics;
using System.IO;
using System.Numerics;
using System.Text.Json;
using System.Threading;

namespace Driftrow.Tests.EndToEnd;

/// <summary>
/// The real program as a process of its own, played by real pointer and keys. Waits count the program's frames, not seconds,
/// so that a slow machine only makes the test slower.
/// </summary>
internal sealed class RunningProgram : IDisposable
{
    private const int FramesPerSecond = 30;
    private static readonly TimeSpan longestSilence = TimeSpan.FromMinutes(2);

    /// <summary>A place in the window that the HUD leaves free.</summary>
    private static readonly Vector2 thumb = new(300, 330);

    /// <summary>Answers that close a screen which has no other way out.</summary>
    private static readonly string[] waysOut = ["Close", "Claim reward", "Continue", "No thanks", "Later", "Collect", "GET FREE LOOT"];

    private readonly VirtualScreen screen;
    private readonly Process process;
    private readonly object guard = new();
    private readonly List<string> output = [];
    private readonly List<(long Milliseconds, ReportedState State)> history = [];
    private ReportedState? state;

    /// <param name="data">The folder that stands for the user's data folder.</param>
    /// <param name="program">The program's folder; the one beside the tests when left out.</param>
    public RunningProgram(VirtualScreen screen, string data, string? program = null, params string[] arguments)
    {
        this.screen = screen;
        var start = new ProcessStartInfo(
            "dotnet",
            [Path.Combine(program ?? AppContext.BaseDirectory, "Driftrow.dll"), "--report-state", .. arguments]
        )
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment =
            {
                ["DISPLAY"] = screen.Name,
                // Without a program that opens links, the game shows their address.
                ["PATH"] = "",
                ["WAYLAND_DISPLAY"] = null,
                ["XDG_DATA_HOME"] = data,
            },
        };
        LogPath = Path.Combine(data, "Driftrow", "logs", "driftrow.log");
        process = Process.Start(start)!;
        process.OutputDataReceived += (_, line) => Receive(line.Data);
        process.ErrorDataReceived += (_, line) => Receive(line.Data);
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();
        NextState();
        NextState();
        screen.Focus();
    }

    public string LogPath { get; }

    public ReportedState State
    {
        get
        {
            lock (guard)
                return state!;
        }
    }

    /// <summary>Every state so far.</summary>
    public List<ReportedState> History
    {
        get
        {
            lock (guard)
                return history.ConvertAll(static entry => entry.State);
        }
    }

    /// <summary>The other lines on the console; complete once the program has ended.</summary>
    public IReadOnlyList<string> Output => output;

    public List<(System.Net.IPEndPoint Local, System.Net.IPEndPoint Remote)> Sockets => ProcessSockets.Of(process.Id);

    public void Wait(double seconds)
    {
        for (var end = State.Frame + (seconds * FramesPerSecond); State.Frame < end; )
            NextState();
    }

    public bool RunUntil(Func<ReportedState, bool> condition, double atMost)
    {
        for (var end = State.Frame + (atMost * FramesPerSecond); !condition(State); NextState())
        {
            if (State.Frame >= end)
                return false;
        }

        return true;
    }

    public void Expect(string what, Func<ReportedState, bool> condition, double atMost = 30) =>
        Assert.True(RunUntil(condition, atMost), $"Not seen: {what}. The player is at {State.Player}, and the screen reads:\n{State.Text}");

    public ReportedState.Control? Find(string text) => Array.Find(State.Controls, control => control.Text == text || control.Name == text);

    /// <summary>Waits until something that reads or is named so has come to rest, and clicks it.</summary>
    public void Click(string text)
    {
        ReportedState.Control? before = null;
        Expect(
            $"\"{text}\" to press",
            _ =>
            {
                before = Find(text);
                Wait(0.2);
                return before != null && Find(text) is { } now && Math.Abs(now.X - before.X) + Math.Abs(now.Y - before.Y) < 8;
            }
        );
        Click(before!.X, before.Y);
    }

    public void Click(int x, int y) => Drag((x, y));

    /// <summary>Presses at the first point, moves through the others and lets go.</summary>
    public void Drag(params (int X, int Y)[] points)
    {
        MovePointer(points[0].X, points[0].Y);
        screen.SetButton(true);
        foreach (var (x, y) in points)
            MovePointer(x, y);

        screen.SetButton(false);
        Wait(0.15);
    }

    public void HoldKeys(double seconds, params string[] keys)
    {
        Array.ForEach(keys, key => screen.SetKey(key, true));
        Wait(seconds);
        Array.ForEach(keys, key => screen.SetKey(key, false));
        NextState();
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

    public void Steer(Func<ReportedState, Vector2> way, Func<ReportedState, bool> isDone, double seconds)
    {
        screen.MovePointer((int)thumb.X, (int)thumb.Y);
        Wait(0.1);
        screen.SetButton(true);
        Wait(0.1);
        RunUntil(
            state =>
            {
                var left = way(state);
                var push = left.Length() < 0.3f ? default : Vector2.Normalize(left) * Math.Min(60, 4 + (left.Length() * 10));
                screen.MovePointer((int)(thumb.X + push.X), (int)(thumb.Y - push.Y));
                return isDone(state);
            },
            seconds
        );
        screen.SetButton(false);
    }

    /// <summary>Closes screens and ads until the raft is free. The real game is not seeded, so they may open at any time.</summary>
    public void LeaveScreens()
    {
        for (var tries = 0; State.Screen != null || State.Ad != null; tries++)
        {
            Assert.True(tries < 30, $"{State.Ad ?? State.Screen} can't be left. The screen reads:\n{State.Text}");
            if (tries % 2 == 0)
                HoldKeys(0.1, "Escape");
            else if (waysOut.Select(Find).FirstOrDefault(static found => found != null) is { } way)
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

    /// <summary>Closes the window, and checks that the program ends well and has logged no error.</summary>
    public void Close()
    {
        screen.CloseWindow();
        Assert.True(process.WaitForExit(longestSilence), "The program does not end.");
        process.WaitForExit();
        Assert.True(process.ExitCode == 0, $"Exit code {process.ExitCode}:\n{string.Join('\n', output)}");
        Assert.DoesNotContain(File.ReadAllLines(LogPath), static line => line.Split(' ') is [_, "Error:" or "Exception:" or "Assert:", ..]);
    }

    /// <summary>
    /// Kills the program and returns the states of its last second, by the clock or by frames, whichever began earlier.
    /// </summary>
    public List<ReportedState> Kill()
    {
        var killedAt = Environment.TickCount64;
        process.Kill();
        process.WaitForExit();
        var first = history.FindLastIndex(entry =>
            entry.Milliseconds <= killedAt - 1000 && entry.State.Frame <= State.Frame - FramesPerSecond
        );
        return History[Math.Max(0, first)..];
    }

    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }

    /// <summary>Moves the pointer, and waits until the game has seen it there: on a busy machine, one step can span several moves.</summary>
    private void MovePointer(int x, int y)
    {
        screen.MovePointer(x, y);
        Expect($"the pointer at {x}, {y}", state => Math.Abs(state.PointerX - x) + Math.Abs(state.PointerY - y) <= 2);
        Wait(0.1);
    }

    private static float Distance(ReportedState.GroundPosition a, ReportedState.GroundPosition b) =>
        new Vector2(a.X - b.X, a.Z - b.Z).Length();

    private void Receive(string? line)
    {
        if (line == null)
            return;
        lock (guard)
        {
            if (!line.StartsWith(ReportedState.Prefix, StringComparison.Ordinal))
                output.Add(line);
            else if (line.EndsWith('}'))
                history.Add(
                    (Environment.TickCount64, state = JsonSerializer.Deserialize<ReportedState>(line[ReportedState.Prefix.Length..])!)
                );
            Monitor.PulseAll(guard);
        }
    }

    private void NextState()
    {
        var silence = Stopwatch.StartNew();
        lock (guard)
        {
            for (var old = state; ReferenceEquals(old, state); Monitor.Wait(guard, 500))
            {
                if (process.HasExited || silence.Elapsed > longestSilence)
                    Assert.Fail($"The program has ended or hangs:\n{string.Join('\n', output)}");
            }
        }
    }
}
