/// <summary>The stack of views requested from the follow camera, newest last. Removes views whose owner or target is destroyed.</summary>
internal sealed class CameraViews : IHostService
{
    /// <summary>The window shape for which the close-ups are composed. In a narrower window, the camera moves back.</summary>
    private const float FullViewAspect = 9f / 16;

    private readonly List<View> views = [];

    public bool IsCloseUp => views.Count > 0 && views[^1].IsCloseUp;

    public Component? Owner => views.Count > 0 ? views[^1].Owner : null;

    private bool HidesGoods => views.Exists(static view => view.HidesGoods);

    public void Add(View view, bool snap)
    {
        Remove(other => other.Owner == view.Owner);

        // The camera saves only one view to return to, and that must remain the player's.
        if (views.Count > 0)
            CameraFollow.instance?.CancelOverride();
        views.Add(view);
        Show(view, snap);
        if (view.HidesGoods)
            InventoryDisplay.isVisible = false;
    }

    public void Remove(Predicate<View> shouldRemove)
    {
        if (views.Exists(shouldRemove))
            RemoveAndShowTop(shouldRemove);
    }

    void IHostService.OnInput() => Remove(static view => IsDestroyed(view));

    private void RemoveAndShowTop(Predicate<View> shouldRemove)
    {
        var shown = views[^1];
        var hidGoods = HidesGoods;
        views.RemoveAll(view => shouldRemove(view) || IsDestroyed(view));
        if (hidGoods)
            InventoryDisplay.isVisible = !HidesGoods && !GameManager.isMinigameActive;
        if (views.Count > 0 && views[^1] == shown)
            return;

        CameraFollow.instance?.CancelOverride();
        if (views.Count > 0)
            Show(views[^1], snap: false);
    }

    private static bool IsDestroyed(View view) => !view.Owner.IsAlive() || !view.Target.IsAlive();

    private static void Show(View view, bool snap)
    {
        var distance = Math.Max(1, FullViewAspect / (Camera.Main?.Aspect ?? 1));
        var offset = view.LookOffset + ((view.Offset - view.LookOffset) * distance);
        CameraFollow.instance?.SetOverrideTarget(view.Target, offset, view.LookOffset, snap);
    }

    public sealed record View(Component Owner, Transform Target, Vector3? Offset, Vector3 LookOffset, bool HidesGoods, bool IsCloseUp);
}
