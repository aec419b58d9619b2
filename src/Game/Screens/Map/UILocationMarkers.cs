/// <summary>Creates and holds the on-screen location markers.</summary>
public sealed class UILocationMarkers : Component
{
    public Template marker = null!;

    public static UILocationMarkers? instance => SceneSingleton<UILocationMarkers>.Current;

    /// <summary>Creates a marker. The caller destroys it when it is no longer needed.</summary>
    public static UILocationMarker? AddMarker(Transform target, string message, Sprite? icon, Color? background = null) =>
        instance is { } all
            ? all.marker.Build<UILocationMarker>(all.Transform, added => added.Refresh(target, message, icon, background))
            : null;

    protected override void OnCreated() => SceneSingleton<UILocationMarkers>.Current = this;

    protected override void OnFrame()
    {
        if (Get<Canvas>() is { } canvas)
            canvas.Alpha = GameManager.isMinigameActive ? 0 : 1;
    }
}
