using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Playtest.Scripted;

namespace Driftrow.Playtest.Restless;

/// <summary>
/// Plays the real game at random, from a seed: presses, clicks, walks, waits, minimises and restarts. No error may be
/// logged, and the game must be playable afterwards.
/// </summary>
public sealed partial class RestlessPlayer
{
    private const int RememberedActions = 30;
    private const double SecondsBetweenChecks = 300;

    private readonly RestlessRun run;
    private readonly Random random;
    private readonly Queue<string> latest = new();
    private readonly List<string> errors = [];
    private HeadlessApp app;
    private Perception perception = null!;
    private Controls controls = null!;
    private double secondsAway;

    private RestlessPlayer(RestlessRun run)
    {
        this.run = run;
        random = new Random(run.Seed);
        app = SavedGame.Load(run.Store).Open(run.Seed);
    }

    private Action<string>? Trace { get; init; }

    private double Played => app.Time.Seconds - secondsAway;

    /// <summary>Returns what went wrong, with the seed and the last actions; null when nothing did.</summary>
    /// <param name="run">What to play.</param>
    /// <param name="trace">Receives every action.</param>
    public static string? Play(RestlessRun run, Action<string>? trace = null)
    {
        var player = new RestlessPlayer(run) { Trace = trace };
        LogDispatcher.ErrorInAnyHost += player.NoteError;
        try
        {
            var fault = player.FindFault();
            return fault == null ? null : $"{run}: {fault}\nThe last actions:\n{string.Join('\n', player.latest)}\nThe screen reads:\n{player.app.ScreenText}";
        }
        finally
        {
            LogDispatcher.ErrorInAnyHost -= player.NoteError;
            player.app.Dispose();
        }
    }

    private string? FindFault()
    {
        Start();
        while (Played < run.Seconds)
        {
            for (var end = Math.Min(run.Seconds, Played + SecondsBetweenChecks); Played < end && FirstError() == null;) Act();
            if ((FirstError() ?? ReturnToPlay() ?? FirstError()) is { } fault) return fault;
        }

        app.Host.Quit();
        return FirstError();
    }

    private void Start()
    {
        perception = new Perception(app);
        controls = new Controls(app, perception);
        AppStart.Run(new AppOptions());
        // The consent question holds the launch until it is answered.
        for (var end = Played + LongestReturnSeconds; Player.instance == null; app.Run(0.5))
        {
            if (Played > end) throw new StuckException("The launch does not end.");
            PressSomething();
        }
    }

    private void NoteError(string text, string stackTrace)
    {
        lock (errors) errors.Add($"{text}\n{stackTrace}");
    }

    private string? FirstError()
    {
        lock (errors) return errors.FirstOrDefault();
    }

    private void Note(string action)
    {
        var line = $"{Played,7:0.0} {action}";
        Trace?.Invoke(line);
        latest.Enqueue(line);
        if (latest.Count > RememberedActions) latest.Dequeue();
    }

    private T Pick<T>(IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];

    private double Between(double from, double to) => from + (random.NextDouble() * (to - from));
}
