/// <summary>Reports each completed swipe once, with its distance as a fraction of the screen size.</summary>
public sealed class SimpleSwipeManager : Component
{
    private static readonly PerHost<EventList<float>> swiped = new(static () => new EventList<float>());

    public Swipe swipeType = Swipe.HORIZONTAL;

    /// <summary>The distance that completes a swipe, as a fraction of the screen size.</summary>
    public float swipeThreshhold = 0.05f;

    private readonly SwipeTracker tracker = new();

    public enum Swipe
    {
        VERTICAL = 0,
        HORIZONTAL = 1,
    }

    public static SimpleSwipeManager? instance => SceneSingleton<SimpleSwipeManager>.Current;

    public static EventList<float> onSwipe => swiped.Value;

    public static void ResetSwipe() => instance?.tracker.Begin();

    protected override void OnCreated() => SceneSingleton<SimpleSwipeManager>.Current = this;

    protected override void OnFrame()
    {
        if (tracker.Update(swipeType == Swipe.VERTICAL) is not { } distance || MathF.Abs(distance) <= swipeThreshhold)
            return;
        onSwipe.Invoke(distance);
        tracker.End();
    }
}
