/// <summary>A piece of track. Its origin is expected at its entry.</summary>
public class SimpleTrackSegment : Component
{
    public Transform startPoint = null!;
    public Transform endPoint = null!;
}
