/// <summary>Tells each finished swipe once.</summary>
public sealed class SimpleSwipeManager : Component
{
    private static readonly PerHost<EventList<float>> swiped = new(static () => new EventList<float>());

    public Swipe swipeType = Swipe.HORIZONTAL;
    public float swipeThreshhold = 0.05f;

    public enum Swipe
    {
        VERTICAL = 0,
        HORIZONTAL = 1,
    }

    public static SimpleSwipeManager? instance => SceneSingle<SimpleSwipeManager>.Current;

    public static EventList<float> onSwipe => swiped.Value;

    public static void ResetSwipe() { } // TODO

    protected override void OnCreated() => SceneSingle<SimpleSwipeManager>.Current = this;
}
