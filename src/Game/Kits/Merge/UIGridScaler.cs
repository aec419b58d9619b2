/// <summary>Keeps the cells of the grid on its object square, and so large that <see cref="targetCells"/> of them span the screen.</summary>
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
