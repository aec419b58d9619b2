/// <summary>All markers on the screen.</summary>
public sealed class UILocationMarkers : Component
{
    public Template marker = null!;

    public static UILocationMarkers? instance => SceneSingle<UILocationMarkers>.Current;

    /// <summary>The owner destroys the marker when it is no longer needed.</summary>
    public static UILocationMarker? AddMarker(Transform target, string message, Sprite? icon, Color? background = null) => null; // TODO

    protected override void OnCreated() => SceneSingle<UILocationMarkers>.Current = this;
}
