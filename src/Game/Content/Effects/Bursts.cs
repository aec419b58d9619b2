/*
 * Describes one-shot effects as templates whose delegates build a new SceneObject with two
 * particle emitters each. The emitters set Burst, a fixed number of pieces, instead of a rate and
 * a loop. Harvest pairs falling debris with light dust and removes itself by a timer, while
 * Confetti adds an expanding ring and lets its particles ignore game time.
 */
using Driftrow.Content.Models;

namespace Driftrow.Content.Effects;

/// <summary>One-shot particle bursts.</summary>
public static class Bursts
{
    /// <summary>
    /// Internal, so other code in the assembly can use the same palette. Readonly protects only the
    /// reference: changing an element would change it for every user of the array.
    /// </summary>
    internal static readonly Color[] ConfettiColors =
    [
        Palette.Coral,
        Palette.Yellow,
        Palette.Aqua,
        Palette.Pink,
        Palette.LeafLight,
        Palette.Purple,
        Palette.White,
    ];

    /// <summary>The harvest burst: leaves, splinters and a little dust.</summary>
    public static Template Harvest() =>
        new(
            "Harvest",
            () =>
            {
                var burst = new SceneObject("Harvest");
                burst.AddParticles(p =>
                {
                    p.Mesh = ParticleAssets.Flake;
                    p.Colors = [Palette.LeafLight, Palette.Leaf, Palette.Yellow, Palette.CutWood];
                    p.Burst = 12;
                    p.Spread = 65;
                    // Positive gravity pulls the debris down, whereas the dust below has -0.5 and
                    // drifts upwards, slowed by its higher drag.
                    p.Gravity = 9;
                    p.Drag = 1;
                    p.MaxSpin = 500;
                    p.Speed = (3, 6.5f);
                    p.Size = (0.26f, 0.5f);
                    p.Life = (0.45f, 0.8f);
                    p.Radius = 0.3f;
                });
                burst.AddParticles(p =>
                {
                    p.Colors = [Palette.Cream, Palette.White];
                    p.Burst = 5;
                    p.Spread = 85;
                    p.Gravity = -0.5f;
                    p.Drag = 3;
                    p.Speed = (1.2f, 3);
                    p.Size = (0.3f, 0.55f);
                    p.Life = (0.3f, 0.5f);
                    p.Radius = 0.35f;
                });
                // The timer must outlast the longest particle life, which is 0.8 for the debris
                // and 0.5 for the dust. Extending a life beyond 1 would cut those particles off.
                burst.Add<DestroyAfter>(e => e.Seconds = 1);
                return burst;
            }
        );

    /// <summary>A confetti burst, which also plays while the game is paused.</summary>
    public static Template Confetti() =>
        new(
            "Confetti",
            () =>
            {
                var burst = new SceneObject("Confetti");
                ExpandingRing.Add(
                    burst,
                    r =>
                    {
                        r.Size = (0.3f, 2.6f);
                        // The ring is over after 0.4 seconds, well before the first flakes fade at
                        // 1.1, so it reads as the opening flash.
                        r.Seconds = 0.4f;
                        r.Color = Color.White.WithAlpha(0.7f);
                    }
                );
                burst.AddParticles(p =>
                {
                    p.Mesh = ParticleAssets.Flake;
                    p.Colors = ConfettiColors;
                    p.Burst = 70;
                    p.Spread = 42;
                    p.Gravity = 5;
                    p.Drag = 1.6f;
                    p.MaxSpin = 620;
                    p.Speed = (5, 12);
                    p.Size = (0.26f, 0.46f);
                    p.Life = (1.1f, 1.9f);
                    // Needed on each emitter separately. Without it, these flakes would stand
                    // still during a pause while the stars went on.
                    p.IgnoresGameTime = true;
                });
                burst.AddParticles(p =>
                {
                    p.Mesh = ParticleAssets.Star;
                    p.Material = ParticleAssets.Glow;
                    p.Colors = ParticleAssets.Gold;
                    p.Burst = 16;
                    p.Spread = 180;
                    // Without gravity and with a much wider spread than the flakes, the stars fly
                    // outwards and are gone after 0.9 at the latest, leaving the flakes to fall
                    // alone.
                    p.Gravity = 0;
                    p.Drag = 2.5f;
                    p.Speed = (3, 8);
                    p.Size = (0.5f, 0.9f);
                    p.Life = (0.4f, 0.9f);
                    p.IgnoresGameTime = true;
                });
                return burst;
            }
        );
}
