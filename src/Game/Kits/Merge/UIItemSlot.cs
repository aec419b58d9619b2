/// <summary>A tile of the merge grid. It lies over one cell, and the player drags it onto other tiles.</summary>
public partial class UIItemSlot : BaseItemSlot
{
    public const float animTime = 0.15f;

    /// <summary>The world position that it returns to.</summary>
    public Vector3 lastGridPosition;
    public SceneObject baseNoItem = null!;
    public SceneObject baseHasItem = null!;
    public Image icon = null!;
    public Image lockedOverlay = null!;

    private SimpleAnimation? movement;

    public bool isAnimating => movement != null;

    public bool isBeingDragged => currentDragItem == this;

    public bool isSelected => currentSelectedItem == this;

    /// <summary>The cell under it. While it moves, the cell that it moves to; while it is dragged, the one that it came from.</summary>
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

    /// <summary>Moves it to a world position, and makes the cell there its own.</summary>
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

    /// <summary>Lets it fly from a world position to its own place, above the other tiles.</summary>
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
        // A tile that is switched off never hears the release.
        if (dragged.Value == this)
            currentDragItem = null;
    }

    protected override void OnDestroyed() => objects.Remove(this);

    private Vector3 RestPosition => gridSlot.OrNull()?.Transform.Position ?? (isBeingDragged ? lastGridPosition : Transform.Position);

    /// <summary>Keeps the cell's size and position, which change with the window.</summary>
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
