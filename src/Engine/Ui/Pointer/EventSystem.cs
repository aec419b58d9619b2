namespace Driftrow.Engine.Ui;

/// <summary>
/// Turns pointer events on and off for a scene's canvases and objects. Events are delivered if there is no event system or one is enabled.
/// Canvases with <see cref="Canvas.IsDocument"/> always receive them.
/// </summary>
public sealed class EventSystem : Component
{
    private static readonly PerHost<List<EventSystem>> all = new(static () => []);

    /// <summary>The enabled event system, or null.</summary>
    public static EventSystem? Current => all.Value.Find(static s => s.IsActiveAndEnabled);

    internal static bool AllowsInput => all.Value.Count == 0 || Current != null;

    protected internal override void OnCreated() => all.Value.Add(this);

    protected internal override void OnDestroyed() => all.Value.Remove(this);
}
