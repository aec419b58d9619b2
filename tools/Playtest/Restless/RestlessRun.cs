namespace Driftrow.Playtest.Restless;

/// <summary>
/// Settings of one <see cref="RestlessPlayer"/> run. The seed also selects the saved game, the build and the backend failure.
/// </summary>
public sealed record RestlessRun(int Seed, double Seconds = 900)
{
    public string SavedGameName => SavedGame.Names[Seed % SavedGame.Names.Count];

    public bool IsTesterBuild => Seed % 3 == 0;

    public BackendFailure Failure =>
        (Seed % 7) switch
        {
            4 => BackendFailure.Down,
            5 => BackendFailure.Slow,
            6 => BackendFailure.Failing,
            _ => BackendFailure.None,
        };

    public override string ToString() =>
        $"seed {Seed} (from {SavedGameName}{(IsTesterBuild ? ", tester build" : "")}"
        + $"{(Failure == BackendFailure.None ? "" : $", backend {Failure.ToString().ToLowerInvariant()}")})";
}
