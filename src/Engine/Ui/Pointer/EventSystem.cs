namespace Driftrow.Engine.Ui;

/// <summary>
/// Turns pointer events on and off for a scene's canvases and objects. Events are delivered if there is no event system or one is enabled.
/// Canvases with <see cref="Canvas.IsDocument"/> always receive them.
/// </summary>
public sealed class EventSystem : Component
{
    private static readonly PerHost<List<EventSystem>> All = new(static () => []);

    /// <summary>The enabled event system, or null.</summary>
    public static EventSystem? Current => All.Value.Find(static s => s.IsActiveAndEnabled);

    internal static bool AllowsInput => All.Value.Count == 0 || Current != null;

    protected internal override void OnCreated() => All.Value.Add(this);

    protected internal override void OnDestroyed() => All.Value.Remove(this);
}
