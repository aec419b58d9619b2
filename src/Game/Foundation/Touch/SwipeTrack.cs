/// <summary>Follows the pointer from a press beside the interface to its release.</summary>
internal sealed class SwipeTrack
{
    private Vector2 start;

    public bool IsOn { get; private set; }

    /// <summary>Starts from where the pointer is, as if it were pressed there.</summary>
    public void Begin()
    {
        IsOn = true;
        start = Pointer.Position;
    }

    public void End() => IsOn = false;

    /// <summary>How far the swipe has come, as a share of the screen; none while there is no swipe.</summary>
    public float? Follow(bool isVertical)
    {
        if (Pointer.WentDown && !GameUtil.IsPointerOverUi())
            Begin();
        if (Pointer.WentUp)
            End();
        if (!IsOn)
            return null;

        // A mouse moves while its button is up, which a finger cannot do.
        if (!Pointer.IsHeld)
            start = Pointer.Position;
        var way = (Pointer.Position - start) / Host.Current.Platform.Window.Size;
        return isVertical ? way.Y : way.X;
    }
}
