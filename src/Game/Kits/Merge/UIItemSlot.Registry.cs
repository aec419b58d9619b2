public partial class UIItemSlot
{
    /// <summary>
    /// The index in this list links a tile to its saved record in UIItemSlotGrid, so reordering the
    /// list would load records into the wrong tiles.
    /// </summary>
    private static readonly PerHost<List<UIItemSlot>> registry = new(static () => []);
    private static readonly PerHost<UIItemSlot?> dragged = new(),
        selected = new();
    private static readonly PerHost<EventList<UIItemSlot?>> draggingChanged = new(static () => new()),
        selectedChanged = new(static () => new());
    private static readonly PerHost<EventList> contentsChanged = new(static () => new());

    /// <summary>All slots, in the order of their creation.</summary>
    public static List<UIItemSlot> objects => registry.Value;

    public static EventList<UIItemSlot?> onDraggingItemChanged => draggingChanged.Value;

    public static EventList<UIItemSlot?> onSelectedItemChanged => selectedChanged.Value;

    public static EventList onInventoryContentsChanged => contentsChanged.Value;

    public static UIItemSlot? currentDragItem
    {
        get => dragged.Value.OrNull();
        // Stores the value before raising the event, so listeners that read the property see the
        // new tile. Assigning the same value raises the event again.
        set => onDraggingItemChanged.Invoke(dragged.Value = value);
    }

    public static UIItemSlot? currentSelectedItem
    {
        get => selected.Value.OrNull();
        set => onSelectedItemChanged.Invoke(selected.Value = value);
    }

    public static bool isItemBeingDragged => currentDragItem != null;

    /// <summary>Returns the nearest empty, unlocked slot; the first one in case of a tie.</summary>
    public static UIItemSlot? FindNearestEmptySlot(BaseItemSlot from) =>
        objects
            .Where(static slot => !slot.hasItem && !slot.isLocked)
            .MinBy(slot => MathF.Round(Vector3.DistanceSquared(slot.RestPosition, RestPositionOf(from)), 1));

    /// <summary>
    /// Compares ids, not instances, and counts locked tiles too. With three matching tiles, a
    /// quantity of 2 or 3 gives true and 4 gives false; a quantity of 0 is met even by an empty
    /// grid.
    /// </summary>
    public static bool HasItem(BaseItem kind, int quantity) => objects.Count(slot => slot.item?.id == kind.id) >= quantity;

    /// <summary>All elements under the pointer, the topmost first.</summary>
    public static List<UiElement> RaycastMouse() => RaycastPos(Pointer.Position);

    public static List<UiElement> RaycastPos(Vector2 screenPosition) => UiInput.HitsAt(screenPosition);

    /// <summary>
    /// A tile is measured from its resting place, even in mid-animation; a slot of another type has
    /// only its current position.
    /// </summary>
    private static Vector3 RestPositionOf(BaseItemSlot slot) => (slot as UIItemSlot)?.RestPosition ?? slot.Transform.Position;
}
