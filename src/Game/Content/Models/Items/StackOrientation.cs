namespace Driftrow.Content.Models.Items;

/// <summary>How a unit lies in a carried stack: lengthwise, and slim enough for its neighbours.</summary>
internal static class StackOrientation
{
    /// <summary>The most of an item's length that it may be wide or high.</summary>
    private const float MostWidth = 0.72f;

    public static (Vector3 Angles, float Scale) Of(MeshData item)
    {
        var size = item.Bounds.Size;
        var length = MathF.Max(size.X, MathF.Max(size.Y, size.Z));
        var (angles, width) = length == size.Y ? (new Vector3(-90, 0, 0), MathF.Max(size.X, size.Z))
            : length == size.X ? (new Vector3(0, 90, 0), MathF.Max(size.Y, size.Z))
            : (Vector3.Zero, MathF.Max(size.X, size.Y));
        return (angles, MathF.Min(1, MostWidth * length / width));
    }
}
