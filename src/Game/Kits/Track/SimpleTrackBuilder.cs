/// <summary>
/// Lays pieces end to end. A derived builder chooses them in <see cref="SelectSegment"/>. Every build seeds
/// <see cref="Chance"/>, so that the same seed gives the same track.
/// </summary>
public class SimpleTrackBuilder : Component
{
    private const int MaxReselections = 200;

    /// <summary>Whether a middle piece of <see cref="BuildTrack"/> must differ from the piece before it.</summary>
    public bool dontAllowRepeatSegments = true;

    /// <summary>Templates with a <see cref="SimpleTrackSegment"/>, for the derived builder to choose from.</summary>
    public List<Template> segments = [];
    public List<SceneObject> builtTrack = [];
    public SimpleTrackSegment? lastBuiltSegment;

    protected Vector3 startPos;
    protected Vector3 endPos;

    public enum SegmentPosition
    {
        START = 0,
        MIDDLE = 1,
        END = 2,
    }

    public Vector3 trackStartPosition => startPos;

    /// <summary>Where the end piece begins, or where an endless track ends so far.</summary>
    public Vector3 trackEndPosition => endPos;

    /// <returns>The template for a piece; null stops the build.</returns>
    public virtual Template? SelectSegment(SegmentPosition position, int index)
    {
        EngineLog.Error("You are using the base SimpleTrackBuilder class! You should inherit from this class for your track builder");
        return null;
    }

    public virtual void OnBuiltStartSegment(SimpleTrackSegment segment) { }

    public virtual void OnBuiltMiddleSegment(SimpleTrackSegment segment) { }

    public virtual void OnBuiltEndSegment(SimpleTrackSegment segment) { }

    public virtual void ClearTrack()
    {
        builtTrack.ForEach(Scenes.Destroy);
        builtTrack.Clear();
        lastBuiltSegment = null;
    }

    /// <summary>Builds a start piece, the middle pieces and an end piece from the builder's position. Existing pieces are kept.</summary>
    public virtual void BuildTrack(Context context)
    {
        BeginBuild(context);
        if (SelectSegment(SegmentPosition.START, 0) is not { } previous)
            return;
        endPos = Place(previous, endPos, OnBuiltStartSegment);

        var index = 1;
        for (; index <= context.numSegments; index++)
        {
            if (SelectMiddle(index, previous) is not { } middle)
                return;
            endPos = Place(middle, endPos, OnBuiltMiddleSegment);
            previous = middle;
        }

        if (SelectSegment(SegmentPosition.END, index) is { } end)
            Place(end, endPos, OnBuiltEndSegment);
    }

    /// <summary>Appends middle pieces to the last built one, or from the world's origin when there is none.</summary>
    public virtual void BuildEndlessTrack(Context context)
    {
        BeginBuild(context);
        var point = lastBuiltSegment.OrNull()?.endPoint.Position ?? Vector3.Zero;
        for (var index = 0; index < context.numSegments; index++)
        {
            if (SelectSegment(SegmentPosition.MIDDLE, index) is not { } middle)
                return;
            point = Place(middle, point, OnBuiltMiddleSegment);
            endPos = point;
        }
    }

    private void BeginBuild(Context context)
    {
        Chance.Seed(context.seed);
        endPos = Transform.Position;
        startPos = endPos;
    }

    private Template? SelectMiddle(int index, Template previous)
    {
        var chosen = SelectSegment(SegmentPosition.MIDDLE, index);
        for (var retries = 1; dontAllowRepeatSegments && chosen == previous; retries++)
        {
            chosen = SelectSegment(SegmentPosition.MIDDLE, index);
            if (retries < MaxReselections)
                continue;

            EngineLog.Error("The track builder reached an infinite loop when trying to find a different segment to the last one");
            break;
        }

        return chosen;
    }

    /// <returns>The point where the next piece begins.</returns>
    private Vector3 Place(Template template, Vector3 point, Action<SimpleTrackSegment> built)
    {
        var piece = template.Build();
        piece.Transform.SetParent(Transform);
        piece.Transform.Position = point;

        var segment =
            piece.Get<SimpleTrackSegment>()
            ?? throw new InvalidOperationException($"Template {template.Name} has no {nameof(SimpleTrackSegment)}.");
        built(segment);
        builtTrack.Add(piece);
        lastBuiltSegment = segment;
        return point + segment.endPoint.Position - segment.startPoint.Position;
    }

    public class Context
    {
        /// <summary>The number of middle pieces.</summary>
        public int numSegments = 5;
        public int seed;
    }
}
