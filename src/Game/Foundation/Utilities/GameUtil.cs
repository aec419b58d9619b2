/// <summary>
/// Small helpers shared by the game. Those for models use the rendered bounds, regardless of the model's pivot.
/// </summary>
public static class GameUtil
{
    /// <summary>
    /// Whether the pointer is over the UI, in which case the world should ignore it. A touch other than the primary pointer counts only in
    /// the frame in which it begins.
    /// </summary>
    public static bool IsPointerOverUi() =>
        UiInput.IsPointerOver
        || (Touches.Count > 0 && Touches.At(0) is { Phase: TouchPhase.Began } first && UiInput.HitsAt(first.Position).Count > 0);

    public static void SafeDestroy(EngineObject? target) => Scenes.Destroy(target);

    public static string CapitlizeFirstLetter(string text) => text.Length < 2 ? text : text[..1].ToUpper() + text[1..].ToLower();

    public static string PluralString(string text, int number)
    {
        if (number == 1)
            return text;
        return text + (text.EndsWith('s') ? "'s" : "s");
    }

    /// <summary>Placeholder for a world-space label in authoring tools; does nothing in the game.</summary>
    public static void GizmoString(string text, Vector3 worldPos, int fontSize, Color? colour = null) { }

    /// <summary>Moves a model so that the bottom centre of its bounds is at a point.</summary>
    public static void PositionObjectOnFloor(SceneObject item, Vector3 floorPos)
    {
        item.Transform.Position = floorPos;
        if (GetRenderedBounds(item) is not { } box)
            return;
        var bottomCenter = box.Center with { Y = box.Min.Y };
        item.Transform.Position = floorPos + (item.Transform.Position - bottomCenter);
    }

    public static Vector3 GetObjectBoundingBoxSize(SceneObject item) => GetRenderedBounds(item)?.Size ?? Vector3.Zero;

    /// <summary>Scales a model so that its longest side has the given length. On a tie, the depth is used.</summary>
    public static void SizeObjectToFixedWorldSize(SceneObject item, float maxWorldSize) =>
        SizeObjectToFixedWorldSize(item, new Vector3(maxWorldSize));

    /// <summary>Scales a model so that its longest side has the length given for that axis.</summary>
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
        if (GetRenderedBounds(item) is not { } box)
            return;
        var factor = factorFor(box.Size);
        // A flat model has zero size on one axis, which gives no valid factor.
        if (float.IsFinite(factor))
            item.Transform.LocalScale *= factor;
    }

    private static Box? GetRenderedBounds(SceneObject item)
    {
        var boxes = item.GetAllInChildren<Renderer>().ConvertAll(static renderer => renderer.Bounds);
        return boxes.Count == 0 ? null : boxes.Aggregate(static (all, next) => all.Including(next));
    }
}
