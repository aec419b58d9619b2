namespace Driftrow.Content.Kits.Merge;

/// <summary>Limits the cell size by raising the scaler's cell count in a wide window, where the grid would otherwise be too tall.</summary>
internal sealed class CellSizeLimit : Component
{
    private const float MaxCellSize = 217;

    protected override void OnStarted() => OnFrame();

    protected override void OnFrame() =>
        Get<UIGridScaler>()!.targetCells = (int)MathF.Ceiling(Get<UiElement>()!.Canvas!.Size.X / MaxCellSize);
}
