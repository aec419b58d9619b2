namespace Driftrow.Engine.Ui;

/// <summary>
/// The switch for the pointer events of a scene's canvases and objects. A scene without one works; with one, it works
/// while that is enabled. Canvases marked as documents don't depend on it.
/// </summary>
public sealed class EventSystem : Component
{
    /// <summary>The one that is enabled, or null.</summary>
    public static EventSystem? Current => Scenes.FindAll<EventSystem>().Find(s => s.Enabled);
}
