namespace Driftrow.Playtest.Restless;

/// <summary>One run of the <see cref="RestlessPlayer"/>. The seed decides everything, the saved game too.</summary>
public sealed record RestlessRun(int Seed, double Seconds = 900)
{
    public string Store => SavedGame.Names[Seed % SavedGame.Names.Count];

    public override string ToString() => $"seed {Seed} (from {Store})";
}
