/// <summary>A path of straight segments between points.</summary>
public sealed class SimpleVectorPath : Component
{
    private const float MinLength = 1e-5f;

    public List<Transform> points = [];

    private float _pathLength = -1;

    /// <summary>The cached path length. Call <see cref="Remeasure"/> after moving points.</summary>
    public float totalLength => _pathLength < 0 ? _pathLength = Measure() : _pathLength;

    public void Remeasure() => _pathLength = -1;

    public Vector3 GetPosition(float distance) => GetPositionAndDirection(distance).Position;

    /// <summary>The position and direction at a distance along the path. A corner belongs to the segment that ends at it.</summary>
    public (Vector3 Position, Vector3 Direction) GetPositionAndDirection(float distance)
    {
        if (points.Count < 2)
            return ((points.FirstOrDefault() ?? Transform).Position, Vector3.Zero);
        var remaining = Math.Clamp(distance, 0, totalLength);
        for (var i = 0; i < points.Count - 1; i++)
        {
            var segment = points[i + 1].Position - points[i].Position;
            if (remaining <= segment.Length())
                return (points[i].Position + (NormalizeOrZero(segment) * remaining), NormalizeOrZero(segment));
            remaining -= segment.Length();
        }

        return (points[^1].Position, NormalizeOrZero(points[^1].Position - points[^2].Position));
    }

    private static Vector3 NormalizeOrZero(Vector3 vector) => vector.Length() <= MinLength ? Vector3.Zero : Vector3.Normalize(vector);

    private float Measure() => points.Zip(points.Skip(1), static (from, to) => Vector3.Distance(from.Position, to.Position)).Sum();
}
