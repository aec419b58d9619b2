/// <summary>Stretches the cells of the grid on its object with the width of the window.</summary>
public sealed class GridScaler : Component
{
    /// <summary>The window size, in pixels, that the grid was designed for.</summary>
    public Vector2 relativeSize = Canvas.ReferenceSize;

    /// <summary>The grid's cell size when it was last recorded.</summary>
    public Vector2 cellSize;

    /// <summary>The grid's spacing when it was last recorded.</summary>
    public Vector2 Spacing;

    public bool scaleOnWidth;
    public bool setSizes;
    public bool refresh = true;

    private UiElement Grid => Get<UiElement>()!;

    public static float CalculatePercentageDifference(float oldValue, float newValue) => MathF.Abs((oldValue - newValue) / oldValue) * 100;

    protected override void OnStarted() => RecordSizes();

    protected override void OnEnabled()
    {
        if (!refresh)
            return;
        if (!setSizes)
            RecordSizes();
        setSizes = true;
        var screen = Host.Current.Platform.Window.Size;
        var ratio = screen.Y / relativeSize.Y;
        var scale = scaleOnWidth ? relativeSize.X / screen.X : ratio;
        var diffFixed = (CalculatePercentageDifference(relativeSize.X, screen.X) / 100) + 1;
        EngineLog.Info($"diffFixed: {diffFixed}");
        EngineLog.Info($"difw: {screen.X}  diffH {ratio}");
        Grid.CellSize = Grid.CellSize with { X = diffFixed * scale * screen.X * 0.5f * 0.9f };
        Grid.RowGap ??= Grid.Gap;
        Grid.Gap = diffFixed * screen.X * 0.5f * 0.04f;
    }

    private void RecordSizes()
    {
        cellSize = Grid.CellSize;
        Spacing = new Vector2(Grid.Gap, Grid.RowGap ?? Grid.Gap);
    }
}
