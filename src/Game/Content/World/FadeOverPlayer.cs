namespace Driftrow.Content.World;

/// <summary>Fades a sign out while it would cover the player.</summary>
internal sealed class FadeOverPlayer : Component
{
    private const float FadeSpeed = 6;

    private Canvas sign = null!;

    protected override void OnCreated() => sign = Get<Canvas>()!;

    protected override void OnFrame()
    {
        var step = FadeSpeed * Clock.UnscaledDelta;
        sign.Alpha = Math.Clamp(sign.Alpha + (PlayerOcclusion.Overlap(sign) > 0 ? -step : step), 0, 1);
    }
}
