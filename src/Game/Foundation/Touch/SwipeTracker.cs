/// <summary>Tracks a swipe from a press outside the UI until its release.</summary>
internal sealed class SwipeTracker
{
    private Vector2 start;

    public bool IsTracking { get; private set; }

    /// <summary>Starts tracking from the current pointer position, as if it had been pressed there.</summary>
    public void Begin()
    {
        IsTracking = true;
        start = Pointer.Position;
    }

    public void End() => IsTracking = false;

    /// <summary>Updates the swipe and returns its distance as a fraction of the screen size; null if there is no swipe.</summary>
    public float? Update(bool isVertical)
    {
        if (Pointer.WentDown && !GameUtil.IsPointerOverUi())
            Begin();
        if (Pointer.WentUp)
            End();
        if (!IsTracking)
            return null;

        // Ignore mouse movement while the button is up.
        if (!Pointer.IsHeld)
            start = Pointer.Position;
        var delta = (Pointer.Position - start) / Host.Current.Platform.Window.Size;
        return isVertical ? delta.Y : delta.X;
    }
}
