/// <summary>A fixed cell of the merge grid. Attached to each child of the grid's layout element.</summary>
public sealed class GridSlot : Component
{
    private static readonly PerHost<List<GridSlot>> registry = new(static () => []);

    public int index;

    public static List<GridSlot> objects => registry.Value;

    /// <summary>The cell's size in canvas units.</summary>
    public Vector2 Size => Get<UiElement>()!.Size;

    public static GridSlot? WithIndex(int index) => objects.Find(cell => cell.index == index);

    /// <summary>The cell that contains a world position.</summary>
    public static GridSlot? At(Vector3 position) =>
        objects.Find(cell =>
        {
            var inside = Vector3.Abs(cell.Transform.InverseTransformPoint(position));
            return inside.X <= cell.Size.X / 2 && inside.Y <= cell.Size.Y / 2;
        });

    protected override void OnCreated() => objects.Add(this);

    protected override void OnDestroyed() => objects.Remove(this);
}
