namespace Driftrow.Content.Events;

/// <summary>Shows a sign to a player who is near; from afar a marker at the edge of the screen points there.</summary>
internal sealed class ShowWhenNear : Component
{
    private const float Near = 8;

    public SceneObject Sign { get; set; } = null!;

    protected override void OnFrame() =>
        Sign.SetActive(Player.instance is { } player && Vector3.Distance(player.Transform.Position, Transform.Position) <= Near);
}
