using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Playtest.Scripted;

namespace Driftrow.Playtest.Restless;

/// <summary>
/// Plays the real game at random, from a seed: presses, clicks, walks, waits, minimises and restarts. No error may be
/// logged, the <see cref="ScreenChecks"/> must hold throughout, and the game must be playable and pass the <see cref="RestChecks"/>
/// afterwards.
/// </summary>
public sealed partial class RestlessPlayer
{
    private const int MaxRecentActions = 30;
    private const double SecondsBetweenChecks = 300;

    private readonly RestlessRun run;
    private readonly Random random;
    private readonly Queue<string> recentActions = new();
    private readonly List<string> errors = [];
    private readonly EncounterCounts encounters;
    private HeadlessApp app;
    private EncounterWatcher watcher = null!;
    private Perception perception = null!;
    private PlayerControls controls = null!;
    private RestChecks restChecks = null!;
    private double secondsAway;
    private bool isBackendFailing;

    private RestlessPlayer(RestlessRun run, EncounterCounts encounters)
    {
        this.run = run;
        this.encounters = encounters;
        random = new Random(run.Seed);
        isBackendFailing = random.Next(2) == 0;
        app = SavedGame.Load(run.SavedGameName).Open(run.Seed);
    }

    private Action<string>? Trace { get; init; }

    private double PlayedSeconds => app.Time.Seconds - secondsAway;

    /// <summary>
    /// Plays one run. Returns a report of the first fault, with the seed and the last actions, or null if there was none.
    /// </summary>
    /// <param name="run">The seed and duration.</param>
    /// <param name="encounters">Receives the encounter counts.</param>
    /// <param name="trace">Receives every action.</param>
    public static string? Play(RestlessRun run, EncounterCounts encounters, Action<string>? trace = null)
    {
        var player = new RestlessPlayer(run, encounters) { Trace = trace };
        LogDispatcher.ErrorInAnyHost += player.OnErrorLogged;
        try
        {
            var fault = player.FindFault();
            return fault == null
                ? null
                : $"{run}: {fault}\nThe last actions:\n{string.Join('\n', player.recentActions)}\n"
                    + $"The screen reads:\n{player.app.ScreenText}";
        }
        finally
        {
            LogDispatcher.ErrorInAnyHost -= player.OnErrorLogged;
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
        while (PlayedSeconds < run.Seconds)
        {
            for (var end = Math.Min(run.Seconds, PlayedSeconds + SecondsBetweenChecks); PlayedSeconds < end && FirstError() == null; )
                DoRandomAction();
            if ((FirstError() ?? ComeToRest() ?? FirstError()) is { } fault)
                return fault;
        }

        if (((run.EndsWithKill ? PlayUntilKill() : SellAfterAbsence()) ?? FirstError()) is { } loss)
            return loss;

        app.Host.Quit();
        return FirstError();
    }

    private void Start()
    {
        perception = new Perception(app);
        controls = new PlayerControls(app, perception);
        watcher = new EncounterWatcher(encounters);
        AppStart.Run(new AppOptions { Prepare = Prepare });
        // The consent dialog blocks the launch until it is answered.
        for (var end = PlayedSeconds + ReturnTimeoutSeconds; !app.RunUntil(static () => Player.instance != null, 0.5); )
        {
            if (PlayedSeconds > end)
                throw new StuckException("The launch does not end.");
            PressRandomControl();
        }

        // The tiles and the helpers' goods appear in the scene's first frames. With the clock stopped, a player at a market doesn't sell yet.
        GameClock.Stop(Player.instance!);
        app.Step(3);
        GameClock.Resume(Player.instance!);
        restChecks = new RestChecks();
    }

    private void Prepare(StandIns.Phone phone)
    {
        Norvella.Utility.Application.IsTesterBuild = run.IsTesterBuild;
        foreach (var (name, value) in run.RemoteValues)
            phone.RemoteValues.Values[name] = value;
        if (run.RemoteValueDelay is { } delay)
            phone.Settings.remoteValues.delaySeconds = delay;
        watcher.Watch(phone);
        Host.Current.Use(new ScreenWatcher(problem => RecordFault($"{problem}, at {PlayedSeconds:0.0} s")));
        ApplyBackendFailure();
    }

    private void OnErrorLogged(string text, string stackTrace)
    {
        if (!ExpectedErrors.Contains(run, text))
            RecordFault($"{text}\n{stackTrace}");
    }

    private void RecordFault(string fault)
    {
        lock (errors)
            errors.Add(fault);
    }

    private string? FirstError()
    {
        lock (errors)
            return errors.FirstOrDefault();
    }

    private void LogAction(string action)
    {
        var line = $"{PlayedSeconds, 7:0.0} {action}";
        Trace?.Invoke(line);
        recentActions.Enqueue(line);
        if (recentActions.Count > MaxRecentActions)
            recentActions.Dequeue();
    }

    private T Pick<T>(IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];

    private double RandomBetween(double from, double to) => from + (random.NextDouble() * (to - from));
}
