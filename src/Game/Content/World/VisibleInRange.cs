namespace Driftrow.Content.World;

/// <summary>Fades a sign in while the player's horizontal distance is within a range. The sign is always hidden in close-ups.</summary>
internal sealed class VisibleInRange : Component
{
    private const float FadeSpeed = 6;

    private Canvas sign = null!;

    public float MinDistance { get; set; }

    public float MaxDistance { get; set; } = float.MaxValue;

    /// <summary>Whether to hide the sign while the player is behind it. Used for large signs, which would cover the player.</summary>
    public bool HidesWhenPlayerBehind { get; set; }

    private bool ShouldShow
    {
        get
        {
            if (BorrowedCamera.IsTaken)
                return false;
            if (Player.instance is not { } player)
                return MaxDistance == float.MaxValue;
            var offset = (player.Transform.Position - Transform.Position) with { Y = 0 };
            return offset.Length() >= MinDistance && offset.Length() <= MaxDistance && !(HidesWhenPlayerBehind && offset.Z > 0);
        }
    }

    protected override void OnCreated() => sign = Get<Canvas>()!;

    protected override void OnEnabled() => sign.Alpha = 0;

    protected override void OnFrame()
    {
        var step = FadeSpeed * Clock.UnscaledDelta;
        sign.Alpha = Math.Clamp(ShouldShow ? 1 : 0, sign.Alpha - step, sign.Alpha + step);
    }
}
