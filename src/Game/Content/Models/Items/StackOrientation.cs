namespace Driftrow.Content.Models.Items;

/// <summary>
/// Computes the rotation and scale of an item in a carried stack: lengthwise, and narrow enough not to overlap its neighbours.
/// </summary>
internal static class StackOrientation
{
    /// <summary>The distance between neighbouring items in a stack.</summary>
    public const float Spacing = 0.32f;

    /// <summary>The maximum length and width of an item, as multiples of the size that the inventory display scales it to.</summary>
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
