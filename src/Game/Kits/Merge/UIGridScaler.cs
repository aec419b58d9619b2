/// <summary>Keeps the cells of its object's grid square, sized so that <see cref="targetCells"/> of them span the screen's width.</summary>
public sealed class UIGridScaler : Component
{
    public int targetCells = 8;

    public UiElement layout { get; private set; } = null!;

    public void Refresh()
    {
        if (layout.Canvas is { } canvas)
            layout.CellSize = new Vector2(canvas.Size.X / Math.Max(1, targetCells));
    }

    protected override void OnCreated() => layout = Get<UiElement>()!;

    protected override void OnStarted() => Refresh();

    protected override void OnFrame() => Refresh();
}
