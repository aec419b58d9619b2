/// <summary>How the merge grid reacts to a drop.</summary>
public static class MergeSettings
{
    private static readonly PerHost<bool> afterMove = new(),
        afterMerge = new(),
        afterFailedMerge = new(),
        afterDragFail = new(),
        intoLocked = new();
    private static readonly PerHost<bool> swap = new(static () => true);

    public static bool selectItemAfterMove
    {
        get => afterMove.Value;
        set => afterMove.Value = value;
    }

    public static bool selectItemAfterMerge
    {
        get => afterMerge.Value;
        set => afterMerge.Value = value;
    }

    /// <summary>Whether a failed merge selects the dragged item. Applies only when the tiles do not swap.</summary>
    public static bool selectItemAfterFailedMerge
    {
        get => afterFailedMerge.Value;
        set => afterFailedMerge.Value = value;
    }

    public static bool selectItemAfterDragFail
    {
        get => afterDragFail.Value;
        set => afterDragFail.Value = value;
    }

    public static bool canMoveItemsIntoEmptyLockedSlots
    {
        get => intoLocked.Value;
        set => intoLocked.Value = value;
    }

    public static bool swapPositionOfIncompatibleItemsOnMerge
    {
        get => swap.Value;
        set => swap.Value = value;
    }
}
