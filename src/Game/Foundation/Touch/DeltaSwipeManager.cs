/// <summary>Tells continuously how far a swipe has come, from -1 to 1.</summary>
public sealed class DeltaSwipeManager : Component
{
    public readonly EventList<float> onSwipe = new();
    public Swipe swipeType = Swipe.HORIZONTAL;
    public float swipeThreshhold = 0.05f;

    public enum Swipe
    {
        VERTICAL = 0,
        HORIZONTAL = 1,
    }

    public bool isSwiping => false; // TODO

    public void ResetSwipe() { } // TODO
}
