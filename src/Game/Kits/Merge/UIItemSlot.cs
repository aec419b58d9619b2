/// <summary>A tile of the merge grid. It covers one cell, and the player drags it onto other tiles.</summary>
public partial class UIItemSlot : BaseItemSlot
{
    public const float animTime = 0.15f;

    /// <summary>The world position to which the tile returns after a drag.</summary>
    public Vector3 lastGridPosition;
    public SceneObject baseNoItem = null!;
    public SceneObject baseHasItem = null!;
    public Image icon = null!;
    public Image lockedOverlay = null!;

    private SimpleAnimation? movement;

    public bool isAnimating => movement != null;

    public bool isBeingDragged => currentDragItem == this;

    public bool isSelected => currentSelectedItem == this;

    /// <summary>The tile's cell: the destination while it is animating, and the origin while it is dragged.</summary>
    public GridSlot? gridSlot { get; private set; }

    public override void OnItemUpdated()
    {
        baseNoItem.SetActive(!hasItem);
        baseHasItem.SetActive(hasItem);
        lockedOverlay.Object.SetActive(isLocked);
        icon.Object.SetActive(hasItem);
        if (item != null)
            icon.Sprite = item.icon;
    }

    public override SaveData Save()
    {
        var data = base.Save();
        data.gridSlot = gridSlot?.index ?? -1;
        return data;
    }

    public override void JumpTo(GridSlot cell)
    {
        StopMoving();
        gridSlot = cell;
        FollowCell();
    }

    /// <summary>Animates the tile to a world position, and assigns it the cell there.</summary>
    public void AnimateTo(Vector3 position)
    {
        StopMoving();
        gridSlot = GridSlot.At(position);
        movement = SimpleAnimation.AnimatePosition(
            animTime,
            Transform,
            position,
            () =>
            {
                movement = null;
                lastGridPosition = Transform.Position;
            }
        );
    }

    /// <summary>Animates the tile from a world position to its own cell, in front of the other tiles.</summary>
    public void FlyFrom(Vector3 position)
    {
        lastGridPosition = RestPosition;
        Transform.Position = position;
        AnimateTo(lastGridPosition);
        BringToFront();
    }

    protected override void OnCreated()
    {
        objects.Add(this);
        base.OnCreated();
    }

    protected override void OnStarted() => lastGridPosition = RestPosition;

    protected override void OnLateFrame() => FollowCell();

    protected override void OnDisabled()
    {
        // A disabled tile never receives the pointer-up event.
        if (dragged.Value == this)
            currentDragItem = null;
    }

    protected override void OnDestroyed() => objects.Remove(this);

    private Vector3 RestPosition => gridSlot.OrNull()?.Transform.Position ?? (isBeingDragged ? lastGridPosition : Transform.Position);

    /// <summary>Matches the cell's size and position, which change with the window.</summary>
    private void FollowCell()
    {
        if (!gridSlot.IsAlive())
            return;

        var size = gridSlot.Size;
        Get<UiElement>()!.SetSize(size.X, size.Y);
        if (isAnimating)
            return;

        lastGridPosition = gridSlot.Transform.Position;
        if (!isBeingDragged)
            Transform.Position = lastGridPosition;
    }

    private void StopMoving()
    {
        movement?.Stop();
        movement = null;
    }

    private void BringToFront() => Transform.SiblingIndex = int.MaxValue;
}
