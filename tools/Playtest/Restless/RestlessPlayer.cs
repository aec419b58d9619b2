using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Playtest.Scripted;

namespace Driftrow.Playtest.Restless;

/// <summary>
/// Plays the real game at random, from a seed: presses, clicks, walks, waits, minimises and restarts. No error may be
/// logged, the <see cref="ScreenChecks"/> must hold throughout, and the game must be playable afterwards.
/// </summary>
public sealed partial class RestlessPlayer
{
    private const int RememberedActions = 30;
    private const double SecondsBetweenChecks = 300;

    private readonly RestlessRun run;
    private readonly Random random;
    private readonly Queue<string> latest = new();
    private readonly List<string> errors = [];
    private readonly Encounters encounters;
    private HeadlessApp app;
    private EncounterWatcher watcher = null!;
    private Perception perception = null!;
    private Controls controls = null!;
    private double secondsAway;
    private bool hasTrouble;

    private RestlessPlayer(RestlessRun run, Encounters encounters)
    {
        this.run = run;
        this.encounters = encounters;
        random = new Random(run.Seed);
        hasTrouble = random.Next(2) == 0;
        app = SavedGame.Load(run.Store).Open(run.Seed);
    }

    private Action<string>? Trace { get; init; }

    private double Played => app.Time.Seconds - secondsAway;

    /// <summary>
    /// Plays one run. Returns a report of the first fault, with the seed and the last actions, or null if there was none.
    /// </summary>
    /// <param name="run">The seed and duration.</param>
    /// <param name="encounters">Receives the encounter counts.</param>
    /// <param name="trace">Receives every action.</param>
    public static string? Play(RestlessRun run, Encounters encounters, Action<string>? trace = null)
    {
        var player = new RestlessPlayer(run, encounters) { Trace = trace };
        LogDispatcher.ErrorInAnyHost += player.NoteError;
        try
        {
            var fault = player.FindFault();
            return fault == null
                ? null
                : $"{run}: {fault}\nThe last actions:\n{string.Join('\n', player.latest)}\nThe screen reads:\n{player.app.ScreenText}";
        }
        finally
        {
            LogDispatcher.ErrorInAnyHost -= player.NoteError;
            player.app.Dispose();
        }
    }

    private string? FindFault()
    {
        try
        {
            return PlayAndCheck();
        }
        catch (Exception error)
        {
            return error.ToString();
        }
    }

    private string? PlayAndCheck()
    {
        Start();
        while (Played < run.Seconds)
        {
            for (var end = Math.Min(run.Seconds, Played + SecondsBetweenChecks); Played < end && FirstError() == null; )
                Act();
            if ((FirstError() ?? ReturnToPlay() ?? FirstError()) is { } fault)
                return fault;
        }

        app.Host.Quit();
        return FirstError();
    }

    private void Start()
    {
        app.RunBackgroundWorkSequentially();
        perception = new Perception(app);
        controls = new Controls(app, perception);
        watcher = new EncounterWatcher(encounters);
        AppStart.Run(new AppOptions { Prepare = Prepare });
        // The consent dialog blocks the launch until it is answered.
        for (var end = Played + LongestReturnSeconds; Player.instance == null; app.Run(0.5))
        {
            if (Played > end)
                throw new StuckException("The launch does not end.");
            PressSomething();
        }

        // The tiles appear in the scene's first frames.
        app.Step(3);
    }

    private void Prepare(StandIns.Phone phone)
    {
        Norvella.Utility.Application.IsTesterBuild = run.IsTesterBuild;
        watcher.Watch(phone);
        Host.Current.Use(new ScreenWatcher(problem => NoteFault($"{problem}, at {Played:0.0} s")));
        ApplyBackendTrouble();
    }

    private void NoteError(string text, string stackTrace)
    {
        if (!ExpectedErrors.Contains(run, text))
            NoteFault($"{text}\n{stackTrace}");
    }

    private void NoteFault(string fault)
    {
        lock (errors)
            errors.Add(fault);
    }

    private string? FirstError()
    {
        lock (errors)
            return errors.FirstOrDefault();
    }

    private void Note(string action)
    {
        var line = $"{Played, 7:0.0} {action}";
        Trace?.Invoke(line);
        latest.Enqueue(line);
        if (latest.Count > RememberedActions)
            latest.Dequeue();
    }

    private T Pick<T>(IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];

    private double Between(double from, double to) => from + (random.NextDouble() * (to - from));
}
