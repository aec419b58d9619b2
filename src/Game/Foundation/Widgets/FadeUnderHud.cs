namespace Driftrow.Widgets;

/// <summary>Fades a sign's content out while the HUD covers part of it.</summary>
internal sealed class FadeUnderHud : Component
{
    private const float FadeSpeed = 8;

    public UiElement Content { get; set; } = null!;

    protected override void OnFrame()
    {
        var step = FadeSpeed * Clock.UnscaledDelta;
        var isCovered = HudCoverage.Current?.Covers(Content) == true;
        Content.Alpha = Math.Clamp(Content.Alpha + (isCovered ? -step : step), 0, 1);
    }
}
