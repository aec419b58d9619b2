/// <summary>Raycasts a pointer drag into the world and reports the hit points.</summary>
public sealed class SimpleRaycastDragger : Component
{
    private const float MaxRayDistance = 100;

    public readonly EventList onDragBegin = new();
    public readonly EventList onDragFinish = new();
    public readonly EventList<Vector3> onDrag = new();
    public int raycastMask;
    public bool moveThisTransform;
    /// <summary>
    /// Added only when this transform is moved; onDrag listeners get the bare hit point.
    /// </summary>
    public Vector3 positionOffset;

    private bool mouseDown;

    public bool isDragging => mouseDown;

    protected override void OnFrame()
    {
        // The interface blocks only the press, so a drag that has begun carries on over it.
        if (!mouseDown && Pointer.WentDown && !GameUtil.IsPointerOverUi())
        {
            mouseDown = true;
            onDragBegin.Invoke();
        }

        if (!mouseDown)
            return;
        if (Pointer.WentUp)
        {
            // Cleared before the event, so listeners already see isDragging as false. The release
            // frame reports no onDrag.
            mouseDown = false;
            onDragFinish.Invoke();
            return;
        }

        // A frame without a camera or a hit is skipped, but the drag stays on.
        if (
            Camera.Main is not { } camera
            || !PhysicsRay.First(camera.ScreenToRay(Pointer.Position), MaxRayDistance, out var hit, raycastMask)
        )
            return;
        onDrag.Invoke(hit.Point);
        if (moveThisTransform)
            Transform.Position = hit.Point + positionOffset;
    }
}
