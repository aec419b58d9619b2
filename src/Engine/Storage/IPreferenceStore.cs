namespace Driftrow.Engine.Storage;

/// <summary>Where preferences lie between two runs.</summary>
public interface IPreferenceStore
{
    PreferenceProblem Problem { get; }

    /// <summary>All stored values: whole numbers, floats and texts.</summary>
    Dictionary<string, object> Open();

    /// <summary>Takes over changes that belong together, without waiting for the disk.</summary>
    void Add(PreferenceChanges changes);

    /// <summary>Waits until everything taken over is stored.</summary>
    void Flush();

    void Close();
}
