/*
 * Serves reads from a dictionary filled once from the store, and collects writes in a batch by
 * name. Save hands the batch to the store at frame end, on pause, on close and after DeleteAll;
 * pause and close also wait for the store. One lock guards the values and the batch.
 */
using System.Threading;

namespace Driftrow.Engine.Storage;

/// <summary>The preferences of one host: all values in memory, and the changes of this frame for the store.</summary>
public sealed class PreferenceCache : IHostService
{
    private readonly IPreferenceStore store = Host.Current.Platform.Preferences;
    private readonly Dictionary<string, object> values;
    private readonly Lock syncRoot = new();
    private PreferenceChanges changes = new();
    private bool isSavingDisabled;

    public PreferenceCache() => values = store.Open();

    public PreferenceProblem Problem => store.Problem;

    public T Get<T>(string name, T fallback)
        where T : notnull
    {
        lock (syncRoot)
            return values.TryGetValue(name, out var value) && value is T typed ? typed : fallback;
    }

    public bool Has(string name)
    {
        lock (syncRoot)
            return values.ContainsKey(name);
    }

    public void Set(string name, object? value)
    {
        lock (syncRoot)
        {
            if (value == null)
            {
                if (!values.Remove(name))
                    return;
            }
            else
            {
                // Equals also compares the type, so replacing int 1 with float 1 counts as a
                // change.
                if (values.TryGetValue(name, out var old) && old.Equals(value))
                    return;
                values[name] = value;
            }

            if (!isSavingDisabled)
                changes.Values[name] = value;
        }
    }

    public void DeleteAll()
    {
        lock (syncRoot)
        {
            values.Clear();
            changes.ClearStore();
            Save();
            // From now on Set changes only the values in memory, so nothing set later reaches the
            // store.
            isSavingDisabled = true;
        }
    }

    public void Save()
    {
        lock (syncRoot)
        {
            if (changes.IsEmpty)
                return;
            store.Add(changes);
            // The batch object is reused, so the store must have taken its values before Add
            // returns, as Merge and ApplyTo do.
            changes.Reset();
        }
    }

    void IHostService.OnFrameEnd() => Save();

    void IHostService.OnPause(bool paused)
    {
        if (!paused)
            return;
        Save();
        store.Flush();
    }

    void IHostService.OnClosed()
    {
        Save();
        store.Flush();
        store.Close();
    }
}
