/// <summary>Tells each finished swipe once, as the share of the screen it covered.</summary>
public sealed class SimpleSwipeManager : Component
{
    private static readonly PerHost<EventList<float>> swiped = new(static () => new EventList<float>());

    public Swipe swipeType = Swipe.HORIZONTAL;

    /// <summary>A share of the screen.</summary>
    public float swipeThreshhold = 0.05f;

    private readonly SwipeTrack track = new();

    public enum Swipe
    {
        VERTICAL = 0,
        HORIZONTAL = 1,
    }

    public static SimpleSwipeManager? instance => SceneSingle<SimpleSwipeManager>.Current;

    public static EventList<float> onSwipe => swiped.Value;

    public static void ResetSwipe() => instance?.track.Begin();

    protected override void OnCreated() => SceneSingle<SimpleSwipeManager>.Current = this;

    protected override void OnFrame()
    {
        if (track.Follow(swipeType == Swipe.VERTICAL) is not { } way || MathF.Abs(way) <= swipeThreshhold)
            return;
        onSwipe.Invoke(way);
        track.End();
    }
}
