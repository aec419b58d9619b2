namespace Driftrow.Playtest.Restless;

/// <summary>
/// Settings of one <see cref="RestlessPlayer"/> run. The seed also selects the saved game, the build, the backend failure, the remote values,
/// when they arrive, and whether the run ends with a kill.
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

    /// <summary>The remote values that differ from the shipped ones.</summary>
    public IReadOnlyDictionary<string, string> RemoteValues { get; } = Seed % 5 is 0 or 3 ? RemoteValueChanges.Pick(Seed) : [];

    /// <summary>
    /// Seconds until late remote values arrive: longer than the launch waits for them, or than the whole run. Null if they are punctual.
    /// </summary>
    public float? RemoteValueDelay =>
        (Seed % 13) switch
        {
            2 or 9 => 9,
            6 or 11 => 3600,
            _ => null,
        };

    public bool EndsWithKill => Seed % 11 is >= 4 and < 9;

    public override string ToString() =>
        $"seed {Seed} (from {SavedGameName}{(IsTesterBuild ? ", tester build" : "")}"
        + $"{(Failure == BackendFailure.None ? "" : $", backend {Failure.ToString().ToLowerInvariant()}")}"
        + $"{(RemoteValueDelay is { } delay ? $", remote values after {delay} s" : "")}"
        + $"{string.Concat(RemoteValues.Select(static value => $", {value.Key}={value.Value}"))})";
}
