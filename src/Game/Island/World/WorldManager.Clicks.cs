/// <summary>A click on a building opens its menu, wherever the player stands.</summary>
public sealed partial class WorldManager
{
    private const float MaxRayDistance = 100;

    /// <summary>The maximum pointer movement for a click, as a fraction of the window height. More than this counts as steering.</summary>
    private const float ClickTolerance = 0.015f;

    private static readonly int worldMask = Layers.Mask("World");

    private BaseWorldSegment? clickSegment;
    private Vector2 pressPosition;

    /// <summary>The tile under the pointer, if it can be clicked there.</summary>
    public BaseWorldSegment? FindClickSegment()
    {
        if (Camera.Main is not { } camera)
            return null;
        foreach (var hit in PhysicsRay.All(camera.ScreenToRay(Pointer.Position), MaxRayDistance, worldMask))
        {
            if (hit.Object.Tag == "Clickable")
                return hit.Object.GetInParents<BaseWorldSegment>();
        }

        return null;
    }

    private void HandleClicks()
    {
        if (GameManager.isMinigameActive || UIMinimap.instance is { isVisible: true })
            return;
        if (Pointer.WentDown && !GameUtil.IsPointerOverUi())
        {
            clickSegment = FindClickSegment();
            pressPosition = Pointer.Position;
        }
        if (!Pointer.WentUp)
            return;
        var pressed = clickSegment.OrNull();
        clickSegment = null;
        var isStill = Vector2.Distance(pressPosition, Pointer.Position) <= Host.Current.Platform.Window.Size.Y * ClickTolerance;
        // The press may have opened the offer of a loot animal in front of the hut.
        if (pressed == null || !isStill || Pointer.WasCancelled || GameUtil.IsPointerOverUi())
            return;
        if (FindClickSegment() == pressed)
            pressed.onClick.Invoke();
    }
}
