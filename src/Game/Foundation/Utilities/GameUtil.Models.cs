/// <summary>Placing and sizing models by what is seen of them, wherever their pivots are.</summary>
public static partial class GameUtil
{
    /// <summary>Stands a model on a point, centred over it.</summary>
    public static void PositionObjectOnFloor(SceneObject item, Vector3 floorPos)
    {
        item.Transform.Position = floorPos;
        if (SeenBox(item) is not { } box)
            return;
        var foot = box.Center with { Y = box.Min.Y };
        item.Transform.Position = floorPos + (item.Transform.Position - foot);
    }

    public static Vector3 GetObjectBoundingBoxSize(SceneObject item) => SeenBox(item)?.Size ?? Vector3.Zero;

    /// <summary>Scales a model so that its largest side gets a length. When two share the lead, the depth is measured.</summary>
    public static void SizeObjectToFixedWorldSize(SceneObject item, float maxWorldSize) =>
        SizeObjectToFixedWorldSize(item, new Vector3(maxWorldSize));

    /// <summary>The same, with a length for each side.</summary>
    public static void SizeObjectToFixedWorldSize(SceneObject item, Vector3 maxWorldSize) =>
        Resize(
            item,
            size =>
            {
                var axis =
                    size.X > size.Y && size.X > size.Z ? 0
                    : size.Y > size.X && size.Y > size.Z ? 1
                    : 2;
                return maxWorldSize[axis] / size[axis];
            }
        );

    /// <summary>Scales a model by the larger of its width and depth.</summary>
    public static void SizeObjectToFixedWorldSizeXZ(SceneObject item, float maxWorldSize) =>
        Resize(item, size => maxWorldSize / Math.Max(size.X, size.Z));

    public static void SizeObjectToFixedWorldSizeX(SceneObject item, float maxWorldSize) => Resize(item, size => maxWorldSize / size.X);

    public static void SizeObjectToFixedWorldSizeY(SceneObject item, float maxWorldSize) => Resize(item, size => maxWorldSize / size.Y);

    public static void SizeObjectToFixedWorldSizeZ(SceneObject item, float maxWorldSize) => Resize(item, size => maxWorldSize / size.Z);

    private static void Resize(SceneObject item, Func<Vector3, float> factorFor)
    {
        if (SeenBox(item) is not { } box)
            return;
        var factor = factorFor(box.Size);
        // A flat model has no length to measure on one of its sides.
        if (float.IsFinite(factor))
            item.Transform.LocalScale *= factor;
    }

    private static Box? SeenBox(SceneObject item)
    {
        var boxes = item.GetAllInChildren<Renderer>().ConvertAll(static renderer => renderer.Bounds);
        return boxes.Count == 0 ? null : boxes.Aggregate(static (all, next) => all.Including(next));
    }
}
