/// <summary>A tile of the merge grid. It covers one cell, and the player drags it onto other tiles.</summary>
public class UIItemSlot : BaseItemSlot, IPointerListener
{
    public const float animTime = 0.15f;

    private static readonly PerHost<List<UIItemSlot>> registry = new(static () => []);
    private static readonly PerHost<UIItemSlot?> dragged = new(),
        selected = new();
    private static readonly PerHost<EventList<UIItemSlot?>> draggingChanged = new(static () => new()),
        selectedChanged = new(static () => new());
    private static readonly PerHost<EventList> contentsChanged = new(static () => new());

    /// <summary>The world position to which the tile returns after a drag.</summary>
    public Vector3 lastGridPosition;
    public SceneObject baseNoItem = null!;
    public SceneObject baseHasItem = null!;
    public Image icon = null!;
    public Image lockedOverlay = null!;

    /// <summary>
    /// Non-null only while an animation owns the tile's position; isAnimating is derived from it,
    /// so each path that ends a movement must reset it to null.
    /// </summary>
    private SimpleAnimation? movement;

    /// <summary>All slots, in the order of their creation.</summary>
    public static List<UIItemSlot> objects => registry.Value;

    public static EventList<UIItemSlot?> onDraggingItemChanged => draggingChanged.Value;

    public static EventList<UIItemSlot?> onSelectedItemChanged => selectedChanged.Value;

    public static EventList onInventoryContentsChanged => contentsChanged.Value;

    public static UIItemSlot? currentDragItem
    {
        get => dragged.Value.OrNull();
        // UIItemSlotGrid listens to this event to save the layout. A move between cells raises no
        // contents event, so clearing the drag after a drop is what gets the new cells saved.
        set => onDraggingItemChanged.Invoke(dragged.Value = value);
    }

    public static UIItemSlot? currentSelectedItem
    {
        get => selected.Value.OrNull();
        // Raised on every assignment, including null, on which UIItemSelectionIcon hides its
        // frame.
        set => onSelectedItemChanged.Invoke(selected.Value = value);
    }

    public static bool isItemBeingDragged => currentDragItem != null;

    /// <summary>The tile's cell: the destination while it is animating, and the origin while it is dragged.</summary>
    public GridSlot? gridSlot { get; private set; }

    public bool isAnimating => movement != null;

    public bool isBeingDragged => currentDragItem == this;

    public bool isSelected => currentSelectedItem == this;

    /// <summary>
    /// The cell decides where there is one, so an animating tile already counts as being at its
    /// destination. Without a cell, a dragged tile uses its stored origin, because its transform
    /// follows the pointer.
    /// </summary>
    private Vector3 RestPosition => gridSlot.OrNull()?.Transform.Position ?? (isBeingDragged ? lastGridPosition : Transform.Position);

    /// <summary>Returns the nearest empty, unlocked slot; the first one in case of a tie.</summary>
    public static UIItemSlot? FindNearestEmptySlot(BaseItemSlot from) =>
        objects
            .Where(static slot => !slot.hasItem && !slot.isLocked)
            .MinBy(slot => MathF.Round(Vector3.DistanceSquared(slot.RestPosition, RestPositionOf(from)), 1));

    public static bool HasItem(BaseItem kind, int quantity) => objects.Count(slot => slot.item?.id == kind.id) >= quantity;

    /// <summary>All elements under the pointer, the topmost first.</summary>
    public static List<UiElement> RaycastMouse() => RaycastPos(Pointer.Position);

    public static List<UiElement> RaycastPos(Vector2 screenPosition) => UiInput.HitsAt(screenPosition);

    public override void OnItemUpdated()
    {
        baseNoItem.SetActive(!hasItem);
        baseHasItem.SetActive(hasItem);
        lockedOverlay.Object.SetActive(isLocked);
        icon.Object.SetActive(hasItem);
        // An empty tile keeps its previous sprite, which stays hidden because the icon object was
        // just deactivated.
        if (item != null)
            icon.Sprite = item.icon;
    }

    public override SaveData Save()
    {
        var data = base.Save();
        // Stores -1 for a tile without a cell. Cell indices start at 0, so on loading it matches
        // none and the tile gets one of the remaining cells. A save during an animation stores the
        // destination cell.
        data.gridSlot = gridSlot?.index ?? -1;
        return data;
    }

    public override void JumpTo(GridSlot cell)
    {
        // Has to come first: FollowCell leaves the position alone while the tile is animating.
        StopMoving();
        gridSlot = cell;
        FollowCell();
    }

    /// <summary>Animates the tile to a world position, and assigns it the cell there.</summary>
    public void AnimateTo(Vector3 position)
    {
        StopMoving();
        // Assigned at the start, not on arrival, so that searches and saves during the flight
        // already use the new cell.
        gridSlot = GridSlot.At(position);
        movement = SimpleAnimation.AnimatePosition(
            animTime,
            Transform,
            position,
            () =>
            {
                // Hands the position back to FollowCell, which from the next late frame keeps the
                // tile on its cell.
                movement = null;
                lastGridPosition = Transform.Position;
            }
        );
    }

    /// <summary>Animates the tile from a world position to its own cell, in front of the other tiles.</summary>
    public void FlyFrom(Vector3 position)
    {
        // Read before the transform moves, since a tile without a cell takes its RestPosition from
        // the transform.
        lastGridPosition = RestPosition;
        Transform.Position = position;
        AnimateTo(lastGridPosition);
        BringToFront();
    }

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        if (isItemBeingDragged || isLocked || !hasItem || isAnimating)
            return;

        currentDragItem = this;
        // Must be stored before the next OnFrame, where FollowPointer starts to move the tile
        // away.
        lastGridPosition = Transform.Position;
        BringToFront();
    }

    public virtual void OnPointerUp(PointerEvent pointer)
    {
        if (!isItemBeingDragged)
            return;

        // The pointer may have moved since the last frame, and a drop outside the grid must still hit this tile.
        FollowPointer();
        var slots = RaycastMouse().Select(static hit => hit.Get<UIItemSlot>()).OfType<UIItemSlot>().ToList();
        var target = slots.Find(slot => slot != this) ?? slots.FirstOrDefault();
        try
        {
            HandleDragResult(OnDragged(target), target!);
        }
        finally
        {
            // Comes after the drop is handled, so listeners are notified when the tiles already
            // have their new cells.
            currentDragItem = null;
        }
    }

    protected override void OnCreated()
    {
        objects.Add(this);
        base.OnCreated();
    }

    /// <summary>
    /// Gives the tile a place to return to before any drag or cell update has set one.
    /// </summary>
    protected override void OnStarted() => lastGridPosition = RestPosition;

    protected override void OnFrame() => FollowPointer();

    protected override void OnLateFrame() => FollowCell();

    /// <summary>
    /// Ends the drag without handling a drop. If it stayed set, isItemBeingDragged would block
    /// presses on all tiles.
    /// </summary>
    protected override void OnDisabled()
    {
        // A disabled tile never receives the pointer-up event.
        if (dragged.Value == this)
            currentDragItem = null;
    }

    protected override void OnDestroyed() => objects.Remove(this);

    /// <summary>Matches the cell's size and position, which change with the window.</summary>
    private void FollowCell()
    {
        if (!gridSlot.IsAlive())
            return;

        var size = gridSlot.Size;
        Get<UiElement>()!.SetSize(size.X, size.Y);
        // The size still follows the cell during an animation, but setting the position here would
        // cut the flight short.
        if (isAnimating)
            return;

        // Updated during a drag as well, so if the window is resized meanwhile, a rejected tile
        // returns to where its cell is now.
        lastGridPosition = gridSlot.Transform.Position;
        if (!isBeingDragged)
            Transform.Position = lastGridPosition;
    }

    private void FollowPointer()
    {
        if (isBeingDragged)
            Get<UiElement>()!.ScreenPosition = Pointer.Position;
    }

    /// <summary>
    /// The target is null when no tile was hit. DropOnEmpty and DropOnOtherKind dereference it, so
    /// OnDragged must not answer a null target with EMPTY_SLOT or MERGE_FAIL.
    /// </summary>
    private void HandleDragResult(DragResult result, UIItemSlot target)
    {
        switch (result)
        {
            case DragResult.NO_ACTION:
                EngineLog.Info("Dragged item operation failed");
                MoveBack(MergeSettings.selectItemAfterDragFail);
                break;
            case DragResult.EMPTY_SLOT:
                DropOnEmpty(target);
                break;
            case DragResult.SAME_SLOT:
                DropOnItself();
                break;
            case DragResult.MERGE_SUCCESS:
                FinishMerge(target);
                break;
            case DragResult.MERGE_FAIL:
                DropOnOtherKind(target);
                break;
        }
    }

    private void DropOnEmpty(UIItemSlot target)
    {
        EngineLog.Info("Dragged item to empty slot");
        if (!MergeSettings.canMoveItemsIntoEmptyLockedSlots && target.isLocked && !target.hasItem)
        {
            MoveBack(MergeSettings.selectItemAfterMove);
            return;
        }

        var destination = target.RestPosition;
        // The tiles trade cells and their items stay with them. Dragging from cell 3 to an empty
        // tile in cell 7 puts the empty tile in 3 and this one in 7, so no cell is left without a
        // tile.
        target.JumpTo(lastGridPosition);
        AnimateTo(destination);
        if (MergeSettings.selectItemAfterMove)
            currentSelectedItem = this;
    }

    private void DropOnItself()
    {
        EngineLog.Info("Dragged item to same slot");
        AnimateTo(lastGridPosition);
        // Only a tile that was selected before this tap activates its item. A spawner then fills
        // the nearest free slot and lets the new item fly out from this tile.
        if (isSelected)
            item?.OnDoubleClick();
        currentSelectedItem = this;
    }

    private void FinishMerge(UIItemSlot target)
    {
        EngineLog.Info("Dragged item to merge slot");
        JumpTo(lastGridPosition);
        // Selects the merged tile if the setting asks for it; otherwise it only drops a selection
        // of the dragged tile and leaves any other selection alone.
        if (MergeSettings.selectItemAfterMerge)
            currentSelectedItem = target;
        else if (isSelected)
            currentSelectedItem = null;
        // Raised last, when cells and selection are settled; MergeQuest checks its items on it and
        // UIItemSlotGrid schedules a save.
        onInventoryContentsChanged.Invoke();
    }

    private void DropOnOtherKind(UIItemSlot target)
    {
        EngineLog.Info("Dragged item to incompatible merge");
        if (!MergeSettings.swapPositionOfIncompatibleItemsOnMerge)
        {
            MoveBack(MergeSettings.selectItemAfterFailedMerge);
            return;
        }

        // Kept in a local because the target's AnimateTo reassigns its cell at once; read
        // afterwards, RestPosition would send both tiles to the origin.
        var destination = target.RestPosition;
        target.AnimateTo(lastGridPosition);
        AnimateTo(destination);
    }

    private void MoveBack(bool select)
    {
        AnimateTo(lastGridPosition);
        if (select)
            currentSelectedItem = this;
    }

    private void JumpTo(Vector3 position)
    {
        StopMoving();
        gridSlot = GridSlot.At(position);
        lastGridPosition = position;
        Transform.Position = position;
    }

    private void StopMoving()
    {
        movement?.Stop();
        // Reset here so that isAnimating is false as soon as the method returns, and the caller
        // can place the tile or start another animation.
        movement = null;
    }

    /// <summary>
    /// Changes only the sibling order. The order of objects, on which saving relies, is unaffected.
    /// </summary>
    private void BringToFront() => Transform.SiblingIndex = int.MaxValue;

    private static Vector3 RestPositionOf(BaseItemSlot slot) => (slot as UIItemSlot)?.RestPosition ?? slot.Transform.Position;
}
