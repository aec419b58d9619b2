using System.IO;
using System.Text.Json;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;

namespace Driftrow.Playtest;

/// <summary>A snapshot of the preferences after the scripted player has played for a while, stored under tools/Playtest/saves.</summary>
public sealed record SavedGame(
    DateTimeOffset SavedAt,
    SortedDictionary<string, int> Ints,
    SortedDictionary<string, float> Floats,
    SortedDictionary<string, string> Texts
)
{
    public const string Empty = "empty";
    public const string TenMinutes = "10min";
    public const string OneHour = "1h";
    public const string SixHours = "6h";

    /// <summary>
    /// Prefixes of keys that are left out, because they refer to files or a backend account that the snapshot does not include.
    /// </summary>
    private static readonly string[] installationKeys = ["Core_", "WebConfigurator", "PlayKyrra.", "Kyrra"];

    public static IReadOnlyList<string> Names { get; } = [Empty, TenMinutes, OneHour, SixHours];

    private IEnumerable<KeyValuePair<string, object>> Values => Boxed(Ints).Concat(Boxed(Floats)).Concat(Boxed(Texts));

    public static SavedGame Load(string name) =>
        name == Empty
            ? new SavedGame(new ManualTime().Now, [], [], [])
            : JsonSerializer.Deserialize<SavedGame>(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "saves", $"{name}.json")))!;

    public static SavedGame FromPreferences(MemoryPreferences store, DateTimeOffset now)
    {
        return new SavedGame(now, All<int>(), All<float>(), All<string>());

        SortedDictionary<string, T> All<T>() =>
            new(
                store
                    .Values.Where(v => v.Value is T && !installationKeys.Any(key => v.Key.StartsWith(key, StringComparison.Ordinal)))
                    .ToDictionary(v => v.Key, v => (T)v.Value),
                StringComparer.Ordinal
            );
    }

    public void Write(string path) =>
        File.WriteAllText(path, JsonSerializer.Serialize(this, new JsonSerializerOptions { WriteIndented = true }) + "\n");

    /// <summary>Creates a headless app with these preferences and its clock at the time of saving. The caller starts it.</summary>
    public HeadlessApp Open(int seed = 1, HostPlatform? platform = null)
    {
        var store = new MemoryPreferences();
        CopyTo(store);
        return new HeadlessApp(new ManualTime(SavedAt), (platform ?? new HostPlatform()) with { Preferences = store }, seed);
    }

    /// <summary>Replaces the contents of a store, such as the real program's preferences file, with this saved game.</summary>
    public void CopyTo(IPreferenceStore store)
    {
        var changes = new PreferenceChanges();
        changes.ClearStore();
        foreach (var (key, value) in Values)
            changes.Values[key] = value;
        store.Open();
        store.Add(changes);
        store.Flush();
        store.Close();
    }

    private static IEnumerable<KeyValuePair<string, object>> Boxed<T>(SortedDictionary<string, T> values)
        where T : notnull => values.Select(static v => KeyValuePair.Create(v.Key, (object)v.Value));
}
