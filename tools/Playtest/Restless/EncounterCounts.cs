namespace Driftrow.Playtest.Restless;

/// <summary>How often the restless player has met each screen, game and event.</summary>
public sealed class EncounterCounts
{
    public SortedDictionary<string, int> Counts { get; init; } = new(StringComparer.Ordinal);

    public void Add(string name, int times = 1) => Counts[name] = Counts.GetValueOrDefault(name) + times;

    public override string ToString() => string.Join('\n', Counts.Select(static count => $"{count.Value, 7} {count.Key}"));
}
