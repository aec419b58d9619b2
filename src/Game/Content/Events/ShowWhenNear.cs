namespace Driftrow.Content.Events;

/// <summary>Shows a sign only while the player is near. At a distance, a marker at the edge of the screen replaces it.</summary>
internal sealed class ShowWhenNear : Component
{
    private const float MaxDistance = 8;

    public SceneObject Sign { get; set; } = null!;

    protected override void OnFrame() =>
        Sign.SetActive(Player.instance is { } player && Vector3.Distance(player.Transform.Position, Transform.Position) <= MaxDistance);
}
