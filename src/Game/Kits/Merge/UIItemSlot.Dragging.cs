public partial class UIItemSlot : IPointerListener
{
    public virtual void OnPointerDown(PointerEvent pointer)
    {
        // Refuses a second press during a drag, and a press on an animating tile, whose mid-flight
        // position would otherwise be stored as the place to return to.
        if (isItemBeingDragged || isLocked || !hasItem || isAnimating)
            return;

        currentDragItem = this;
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
        // The dragged tile is itself under the pointer, so any other tile takes precedence: hits
        // of this tile and B give B, this tile alone gives itself, and no tile gives null.
        var target = slots.Find(slot => slot != this) ?? slots.FirstOrDefault();
        try
        {
            HandleDragResult(OnDragged(target), target!);
        }
        finally
        {
            // Runs even if the drop throws, since a drag left set would make OnPointerDown refuse
            // every tile.
            currentDragItem = null;
        }
    }

    protected override void OnFrame() => FollowPointer();

    private void FollowPointer()
    {
        if (isBeingDragged)
            Get<UiElement>()!.ScreenPosition = Pointer.Position;
    }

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

        // Must be read before the target jumps, because the jump assigns it another cell and so
        // changes its RestPosition.
        var destination = target.RestPosition;
        target.JumpTo(lastGridPosition);
        AnimateTo(destination);
        if (MergeSettings.selectItemAfterMove)
            currentSelectedItem = this;
    }

    private void DropOnItself()
    {
        EngineLog.Info("Dragged item to same slot");
        AnimateTo(lastGridPosition);
        // Tests the selection before setting it below, so the first tap only selects the tile and
        // the next one activates its item.
        if (isSelected)
            item?.OnDoubleClick();
        currentSelectedItem = this;
    }

    private void FinishMerge(UIItemSlot target)
    {
        EngineLog.Info("Dragged item to merge slot");
        // The dragged tile returns to its origin at once, without an animation; the target stays
        // where it is.
        JumpTo(lastGridPosition);
        if (MergeSettings.selectItemAfterMerge)
            currentSelectedItem = target;
        else if (isSelected)
            currentSelectedItem = null;
        onInventoryContentsChanged.Invoke();
    }

    private void DropOnOtherKind(UIItemSlot target)
    {
        EngineLog.Info("Dragged item to incompatible merge");
        // With swapping off, the target is left alone and only the dragged tile goes back.
        if (!MergeSettings.swapPositionOfIncompatibleItemsOnMerge)
        {
            MoveBack(MergeSettings.selectItemAfterFailedMerge);
            return;
        }

        var destination = target.RestPosition;
        target.AnimateTo(lastGridPosition);
        AnimateTo(destination);
    }

    private void MoveBack(bool select)
    {
        // Leaves the current selection as it is when select is false, rather than clearing it.
        AnimateTo(lastGridPosition);
        if (select)
            currentSelectedItem = this;
    }

    private void JumpTo(Vector3 position)
    {
        StopMoving();
        // Finds the cell by position, so the result is null when no cell contains the point.
        gridSlot = GridSlot.At(position);
        lastGridPosition = position;
        Transform.Position = position;
    }
}
