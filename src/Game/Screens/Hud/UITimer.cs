/// <summary>Shows the seconds left on the bonus island.</summary>
public sealed class UITimer : Component
{
    public VIPIslandManager islandManager = null!;
    public Label timeText = null!;

    protected override void OnFrame() => timeText.Text = $"{MathF.Round(islandManager.timeToGather - islandManager.timer)}";
}
