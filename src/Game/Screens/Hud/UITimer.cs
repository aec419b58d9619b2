/// <summary>Seconds left on the bonus island.</summary>
public sealed class UITimer : Component
{
    public VIPIslandManager islandManager = null!;
    public Label timeText = null!;

    // TODO
}
