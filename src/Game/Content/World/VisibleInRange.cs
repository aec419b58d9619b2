namespace Driftrow.Content.World;

/// <summary>Fades a sign in while the player's horizontal distance is within a range. The sign is always hidden in close-ups.</summary>
internal sealed class VisibleInRange : Component
{
    private const float FadesPerSecond = 6;

    private Canvas sign = null!;

    public float Nearest { get; set; }

    public float Furthest { get; set; } = float.MaxValue;

    /// <summary>Whether to hide the sign while the player is behind it. Used for large signs, which would cover the player.</summary>
    public bool IsForFront { get; set; }

    private bool IsSeen
    {
        get
        {
            if (BorrowedCamera.IsTaken)
                return false;
            if (Player.instance is not { } player)
                return Furthest == float.MaxValue;
            var way = (player.Transform.Position - Transform.Position) with { Y = 0 };
            return way.Length() >= Nearest && way.Length() <= Furthest && !(IsForFront && way.Z > 0);
        }
    }

    protected override void OnCreated() => sign = Get<Canvas>()!;

    protected override void OnEnabled() => sign.Alpha = 0;

    protected override void OnFrame()
    {
        var step = FadesPerSecond * Clock.UnscaledDelta;
        sign.Alpha = Math.Clamp(IsSeen ? 1 : 0, sign.Alpha - step, sign.Alpha + step);
    }
}
