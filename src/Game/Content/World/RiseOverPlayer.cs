namespace Driftrow.Content.World;

/// <summary>Lifts a sign that must stay readable, such as a price, above the player's head while it would cover the player.</summary>
internal sealed class RiseOverPlayer : Component
{
    /// <summary>Canvas units per second.</summary>
    private const float Speed = 1400;

    private Canvas sign = null!;
    private float lift;

    public UiElement Content { get; set; } = null!;

    protected override void OnCreated() => sign = Get<Canvas>()!;

    protected override void OnFrame()
    {
        var targetLift = PlayerOcclusion.Overlap(sign) / Transform.LocalScale.X;
        if (targetLift == lift)
            return;
        var step = Speed * Clock.UnscaledDelta;
        lift = Math.Clamp(targetLift, lift - step, lift + step);
        Content.Position = new Vector2(0, lift);
    }
}
