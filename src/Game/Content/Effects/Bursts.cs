using Driftrow.Content.Models;

namespace Driftrow.Content.Effects;

/// <summary>What flies off in all directions.</summary>
public static class Bursts
{
    internal static readonly Color[] Paper = [Palette.Coral, Palette.Yellow, Palette.Aqua, Palette.Pink, Palette.LeafLight, Palette.Purple, Palette.White];

    /// <summary>Leaves, splinters and a little dust.</summary>
    public static Template Harvest() => new("Harvest", () =>
    {
        var burst = new SceneObject("Harvest");
        burst.Fly(p =>
        {
            (p.Mesh, p.Colors, p.Burst, p.Spread, p.Gravity, p.Drag, p.Tumble) = (Sparks.Slip, [Palette.LeafLight, Palette.Leaf, Palette.Yellow, Palette.CutWood], 12, 65, 9, 1, 500);
            (p.Speed, p.Size, p.Life, p.Radius) = ((3, 6.5f), (0.26f, 0.5f), (0.45f, 0.8f), 0.3f);
        });
        burst.Fly(p =>
        {
            (p.Colors, p.Burst, p.Spread, p.Gravity, p.Drag) = ([Palette.Cream, Palette.White], 5, 85, -0.5f, 3);
            (p.Speed, p.Size, p.Life, p.Radius) = ((1.2f, 3), (0.3f, 0.55f), (0.3f, 0.5f), 0.35f);
        });
        burst.Add<DestroyAfter>(e => e.Seconds = 1);
        return burst;
    });

    /// <summary>Paper in all colours, also above a stopped game.</summary>
    public static Template Confetti() => new("Confetti", () =>
    {
        var burst = new SceneObject("Confetti");
        ExpandingRing.Add(burst, r => (r.Size, r.Seconds, r.Color) = ((0.3f, 2.6f), 0.4f, Color.White.WithAlpha(0.7f)));
        burst.Fly(p =>
        {
            (p.Mesh, p.Colors, p.Burst, p.Spread, p.Gravity, p.Drag, p.Tumble) = (Sparks.Slip, Paper, 70, 42, 5, 1.6f, 620);
            (p.Speed, p.Size, p.Life, p.IgnoresGameTime) = ((5, 12), (0.26f, 0.46f), (1.1f, 1.9f), true);
        });
        burst.Fly(p =>
        {
            (p.Mesh, p.Material, p.Colors, p.Burst, p.Spread, p.Gravity, p.Drag) = (Sparks.Star, Sparks.Glow, Sparks.Gold, 16, 180, 0, 2.5f);
            (p.Speed, p.Size, p.Life, p.IgnoresGameTime) = ((3, 8), (0.5f, 0.9f), (0.4f, 0.9f), true);
        });
        return burst;
    });
}
