namespace Driftrow.Content.Motions;

/// <summary>How the tiles of the skin shop answer.</summary>
public static class ShopStates
{
    public const string Idle = "Idle";

    /// <summary>The tile hops and light runs across it.</summary>
    public const string Gleam = "Gleam";

    private const float GleamTime = 0.55f;

    /// <summary>The way of the light, from beyond the left edge to beyond the right one.</summary>
    private const float Way = 520;

    public static AnimatorController Tile { get; } = new(
        new AnimatorState(Idle, new Clip(1, static (_, _) => { })),
        new AnimatorState(Gleam, new Clip(GleamTime, Shine)))
    {
        IsUnscaled = true,
    };

    private static void Shine(Rig rig, float time)
    {
        var hop = MathF.Sin(MathF.Min(1, time * 2) * MathF.PI);
        rig.Self.Scale(1 + (0.07f * hop));
        rig["Shine"].Move(Way * time, 0).Turn(0, 0, -20);
    }
}
