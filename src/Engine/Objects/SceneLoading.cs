namespace Driftrow.Engine;

/// <summary>A scene load or unload in progress.</summary>
public sealed class SceneLoading
{
    internal SceneLoading(string path) => Path = path;

    public string Path { get; }

    internal SceneChange Kind { get; init; }

    /// <summary>From 0 to 1; held at 0.9 until <see cref="AllowActivation"/> is set.</summary>
    public float Progress { get; internal set; }

    public bool AllowActivation { get; set; } = true;

    public bool IsDone { get; internal set; }

    /// <summary>Raised once when the operation ends; for a load, after OnCreated of the scene's components.</summary>
    public event Action<SceneLoading>? Completed;

    internal void Complete()
    {
        Progress = 1;
        IsDone = true;
        Guard.Raise(Completed, this);
    }
}
