namespace Driftrow.Content.Rewards;

/// <summary>Scales its object back up whenever something has scaled it to zero.</summary>
public sealed class GrowFromZero : Component
{
    private const float Seconds = 0.45f;

    private float progress = 1;

    protected override void OnFrame()
    {
        if (Transform.LocalScale == Vector3.Zero)
            progress = 0;
        if (progress >= 1)
            return;
        progress = Math.Min(1, progress + (Clock.UnscaledDelta / Seconds));
        Transform.LocalScale = new Vector3(PrizeAnimations.Overshoot(progress));
    }
}
