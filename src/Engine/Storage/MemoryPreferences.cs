namespace Driftrow.Engine.Storage;

/// <summary>An in-memory preference store. Pass it to the next host to restart the app with the same values.</summary>
public sealed class MemoryPreferences : IPreferenceStore
{
    public Dictionary<string, object> Values { get; } = new(StringComparer.Ordinal);

    public PreferenceProblem Problem { get; set; }

    public Dictionary<string, object> Open() => new(Values, StringComparer.Ordinal);

    public void Add(PreferenceChanges changes) => changes.ApplyTo(Values);

    public void Flush() { }

    public void Close() { }
}
