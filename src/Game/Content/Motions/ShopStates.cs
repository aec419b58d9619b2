namespace Driftrow.Content.Motions;

/// <summary>The animator controllers of shop tiles and upgrade rows.</summary>
public static class ShopStates
{
    public const string Idle = "Idle";

    /// <summary>The state in which a tile bounces and a highlight sweeps across it.</summary>
    public const string Gleam = "Gleam";

    /// <summary>The state played after an upgrade is bought.</summary>
    public const string LevelUp = "LevelUp";

    private const float GleamTime = 0.55f;
    private const float LevelUpTime = 0.4f;

    /// <summary>The distance that the highlight travels, from beyond the left edge to beyond the right one.</summary>
    private const float ShineDistance = 520;

    public static AnimatorController Tile { get; } =
        new(new AnimatorState(Idle, new Clip(1, static (_, _) => { })), new AnimatorState(Gleam, new Clip(GleamTime, Shine)))
        {
            IsUnscaled = true,
        };

    /// <summary>The controller of a menu row. It bounces the children named "Picture" and "Level".</summary>
    public static AnimatorController Row { get; } =
        new(new AnimatorState(Idle, new Clip(1, static (_, _) => { })), new AnimatorState(LevelUp, new Clip(LevelUpTime, Hop)))
        {
            IsUnscaled = true,
        };

    private static void Hop(Rig rig, float time)
    {
        var hop = MathF.Sin(time * MathF.PI);
        rig["Picture"].Scale(1 + (0.22f * hop)).Rotate(0, 0, 9 * MathF.Sin(time * MathF.Tau) * (1 - time));
        rig["Level"].Scale(1 + (0.3f * hop));
    }

    private static void Shine(Rig rig, float time)
    {
        var hop = MathF.Sin(MathF.Min(1, time * 2) * MathF.PI);
        rig.Self.Scale(1 + (0.07f * hop));
        rig["Shine"].Move(ShineDistance * time, 0).Rotate(0, 0, -20);
    }
}
