namespace Driftrow.Engine.Ui;

/// <summary>
/// The switch for the pointer events of a scene's canvases and objects. A scene without one works; with one, it works
/// while that is enabled. Canvases marked as documents don't depend on it.
/// </summary>
public sealed class EventSystem : Component
{
    private static readonly PerHost<List<EventSystem>> All = new(static () => []);

    /// <summary>The one that is enabled, or null.</summary>
    public static EventSystem? Current => All.Value.Find(static s => s.IsActiveAndEnabled);

    internal static bool LetsThrough => All.Value.Count == 0 || Current != null;

    protected internal override void OnCreated() => All.Value.Add(this);

    protected internal override void OnDestroyed() => All.Value.Remove(this);
}
