namespace Driftrow.Engine.Storage;

/// <summary>Persistent storage for preferences.</summary>
public interface IPreferenceStore
{
    PreferenceProblem Problem { get; }

    /// <summary>Opens the store and returns all its values: integers, floats and strings.</summary>
    Dictionary<string, object> Open();

    /// <summary>Queues a set of changes to be stored atomically, without waiting for the disk.</summary>
    void Add(PreferenceChanges changes);

    /// <summary>Waits until all queued changes are stored.</summary>
    void Flush();

    void Close();
}
