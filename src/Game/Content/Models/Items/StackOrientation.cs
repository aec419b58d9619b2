namespace Driftrow.Content.Models.Items;

/// <summary>How a unit lies in a carried stack: lengthwise, and slim enough for its neighbours.</summary>
internal static class StackOrientation
{
    /// <summary>From one unit of a stack to the next.</summary>
    public const float Spacing = 0.32f;

    /// <summary>The largest length and width of a unit, in multiples of the size that a display gives it.</summary>
    private const float MaxLength = 1.75f;

    private const float MaxWidth = 0.92f;

    public static (Vector3 Angles, float Scale) Of(MeshData item)
    {
        var size = item.Bounds.Size;
        var length = MathF.Max(size.X, MathF.Max(size.Y, size.Z));
        var (angles, width) =
            length == size.Y ? (new Vector3(-90, 0, 0), MathF.Max(size.X, size.Z))
            : length == size.X ? (new Vector3(0, 90, 0), MathF.Max(size.Y, size.Z))
            : (Vector3.Zero, MathF.Max(size.X, size.Y));
        return (angles, MathF.Min(MaxLength, MaxWidth * length / width));
    }
}
