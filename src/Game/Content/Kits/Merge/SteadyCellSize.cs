namespace Driftrow.Content.Kits.Merge;

/// <summary>Raises the scaler's cell count in a wide window, where a fixed share of the width would not fit the height.</summary>
internal sealed class SteadyCellSize : Component
{
    private const float LargestCell = 217;

    protected override void OnStarted() => OnFrame();

    protected override void OnFrame() =>
        Get<UIGridScaler>()!.targetCells = (int)MathF.Ceiling(Get<UiElement>()!.Canvas!.Size.X / LargestCell);
}
