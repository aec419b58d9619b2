/*
 * Turns the sign's Canvas on or off each frame, by whether the player's distance lies between
 * Nearest and Furthest, both inclusive.
 */
namespace Driftrow.Content.World;

/// <summary>Shows a sign only to a player at a certain distance.</summary>
internal sealed class SeenFrom : Component
{
    private Canvas sign = null!;

    public float Nearest { get; set; }

    public float Furthest { get; set; } = float.MaxValue;

    protected override void OnCreated() => sign = Get<Canvas>()!;

    protected override void OnFrame()
    {
        // Without a player, the sign shows only while Furthest is at its default.
        var distance = Player.instance is { } player ? Vector3.Distance(player.Transform.Position, Transform.Position) : float.MaxValue;
        sign.Enabled = distance >= Nearest && distance <= Furthest;
    }
}
