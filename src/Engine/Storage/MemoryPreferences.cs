namespace Driftrow.Engine.Storage;

/// <summary>Preferences that live as long as this object: hand it to the next host, and the app starts again with them.</summary>
public sealed class MemoryPreferences : IPreferenceStore
{
    public Dictionary<string, object> Values { get; } = new(StringComparer.Ordinal);

    public PreferenceProblem Problem { get; set; }

    public Dictionary<string, object> Open() => new(Values, StringComparer.Ordinal);

    public void Add(PreferenceChanges changes) => changes.ApplyTo(Values);

    public void Flush() { }

    public void Close() { }
}
