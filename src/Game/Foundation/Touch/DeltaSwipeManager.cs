/// <summary>Reports a swipe's progress every frame, from -1 to 1, until it passes the threshold.</summary>
public sealed class DeltaSwipeManager : Component
{
    public readonly EventList<float> onSwipe = new();
    public Swipe swipeType = Swipe.HORIZONTAL;

    /// <summary>The distance that completes a swipe, as a fraction of the screen size.</summary>
    public float swipeThreshhold = 0.05f;

    private readonly SwipeTrack track = new();

    public enum Swipe
    {
        VERTICAL = 0,
        HORIZONTAL = 1,
    }

    public bool isSwiping => track.IsOn;

    public void ResetSwipe() => track.Begin();

    protected override void OnFrame()
    {
        if (track.Follow(swipeType == Swipe.VERTICAL) is not { } way)
            return;

        // Ended before the report, so that a listener's ResetSwipe keeps the tracking on.
        if (MathF.Abs(way) > swipeThreshhold)
            track.End();
        onSwipe.Invoke(Math.Clamp(way / swipeThreshhold, -1, 1));
    }
}
