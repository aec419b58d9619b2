namespace Driftrow.Playtest.Restless;

/// <summary>
/// Settings of one <see cref="RestlessPlayer"/> run. The seed also selects the saved game, the build and the backend failure.
/// </summary>
public sealed record RestlessRun(int Seed, double Seconds = 900)
{
    public string Store => SavedGame.Names[Seed % SavedGame.Names.Count];

    public bool IsTesterBuild => Seed % 3 == 0;

    public BackendTrouble Trouble =>
        (Seed % 7) switch
        {
            4 => BackendTrouble.Down,
            5 => BackendTrouble.Slow,
            6 => BackendTrouble.Failing,
            _ => BackendTrouble.None,
        };

    public override string ToString() =>
        $"seed {Seed} (from {Store}{(IsTesterBuild ? ", tester build" : "")}"
        + $"{(Trouble == BackendTrouble.None ? "" : $", backend {Trouble.ToString().ToLowerInvariant()}")})";
}
