namespace Driftrow.Engine.Storage;

/// <summary>Changes that are stored together or not at all.</summary>
public sealed class PreferenceChanges
{
    /// <summary>Everything stored before goes first.</summary>
    public bool EmptiesStore { get; private set; }

    /// <summary>New values; none deletes a name.</summary>
    public Dictionary<string, object?> Values { get; } = new(StringComparer.Ordinal);

    public bool IsEmpty => !EmptiesStore && Values.Count == 0;

    /// <summary>Forgets the changes, so that the object can gather the next ones.</summary>
    public void Reset()
    {
        EmptiesStore = false;
        Values.Clear();
    }

    public void Empty()
    {
        EmptiesStore = true;
        Values.Clear();
    }

    /// <summary>Puts later changes on top.</summary>
    public void Merge(PreferenceChanges later)
    {
        if (later.EmptiesStore)
            Empty();
        foreach (var (name, value) in later.Values)
            Values[name] = value;
    }

    public void ApplyTo(IDictionary<string, object> all)
    {
        if (EmptiesStore)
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
