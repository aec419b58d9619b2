namespace Driftrow.Engine.Storage;

/// <summary>Changes that are stored together or not at all.</summary>
public sealed class PreferenceChanges
{
    /// <summary>Whether the store is cleared before <see cref="Values"/> are applied.</summary>
    public bool ClearsStore { get; private set; }

    /// <summary>The new values by name; null deletes an entry.</summary>
    public Dictionary<string, object?> Values { get; } = new(StringComparer.Ordinal);

    public bool IsEmpty => !ClearsStore && Values.Count == 0;

    /// <summary>Discards the changes, so that the object can be reused.</summary>
    public void Reset()
    {
        ClearsStore = false;
        Values.Clear();
    }

    public void ClearStore()
    {
        ClearsStore = true;
        Values.Clear();
    }

    /// <summary>Merges later changes, which override these.</summary>
    public void Merge(PreferenceChanges later)
    {
        if (later.ClearsStore)
            ClearStore();
        foreach (var (name, value) in later.Values)
            Values[name] = value;
    }

    public void ApplyTo(IDictionary<string, object> all)
    {
        if (ClearsStore)
            all.Clear();
        foreach (var (name, value) in Values)
        {
            if (value == null)
                all.Remove(name);
            else
                all[name] = value;
        }
    }
}
