/// <summary>Follows the pointer over the world.</summary>
public sealed class SimpleRaycastDragger : Component
{
    public readonly EventList onDragBegin = new();
    public readonly EventList onDragFinish = new();
    public readonly EventList<Vector3> onDrag = new();
    public int raycastMask;
    public bool moveThisTransform;
    public Vector3 positionOffset;

    public bool isDragging => false; // TODO
}
