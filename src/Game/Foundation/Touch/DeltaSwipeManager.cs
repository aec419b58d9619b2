/// <summary>Reports a swipe's progress every frame, from -1 to 1, until it passes the threshold.</summary>
public sealed class DeltaSwipeManager : Component
{
    public readonly EventList<float> onSwipe = new();
    public Swipe swipeType = Swipe.HORIZONTAL;

    /// <summary>The distance that completes a swipe, as a fraction of the screen size.</summary>
    public float swipeThreshhold = 0.05f;

    private readonly SwipeTracker tracker = new();

    public enum Swipe
    {
        VERTICAL = 0,
        HORIZONTAL = 1,
    }

    public bool isSwiping => tracker.IsTracking;

    public void ResetSwipe() => tracker.Begin();

    protected override void OnFrame()
    {
        if (tracker.Update(swipeType == Swipe.VERTICAL) is not { } distance)
            return;

        // Ended before the report, so that a listener's ResetSwipe keeps the tracking on.
        if (MathF.Abs(distance) > swipeThreshhold)
            tracker.End();
        onSwipe.Invoke(Math.Clamp(distance / swipeThreshhold, -1, 1));
    }
}
