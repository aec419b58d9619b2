/*
 * Sets up particle effects whose bubbles share one look. Add supplies the common values and then
 * runs the caller's setup, so each effect states only its differences. Pickup is a template that
 * builds its own object, while AddBurst and AddTrail extend an object they are handed. All three
 * finish with SetLayer, which puts the effect on the underwater layer.
 */
using Driftrow.Content.Effects;

namespace Driftrow.Content.MiniGames;

/// <summary>The bubble effects of diving and fishing.</summary>
internal static class Bubbles
{
    private const string Layer = "UnderWater";

    private static readonly Material material = new(Color.White.WithAlpha(0.6f)) { IsUnlit = true, IsTransparent = true };

    /// <summary>Bubbles and sparks where a fish is caught.</summary>
    public static Template Pickup { get; } =
        new(
            "Catch",
            static () =>
            {
                var effect = new SceneObject("Catch");
                Add(
                    effect,
                    static p =>
                    {
                        p.Burst = 7;
                        p.Speed = (1.5f, 3.5f);
                        p.Size = (0.14f, 0.32f);
                    }
                );
                // The stars bypass Add because they have their own mesh, material and colours, and
                // with zero gravity they do not drift like the bubbles.
                effect.AddParticles(static p =>
                {
                    p.Mesh = ParticleAssets.Star;
                    p.Material = ParticleAssets.Glow;
                    p.Colors = ParticleAssets.Gold;
                    p.Burst = 7;
                    p.Spread = 180;
                    p.Gravity = 0;
                    p.Drag = 3;
                    p.Speed = (3, 6);
                    p.Size = (0.5f, 0.9f);
                    p.Life = (0.3f, 0.55f);
                });
                return SeaGameContent.SetLayer(effect, Layer);
            }
        );

    /// <summary>Adds a burst of bubbles that plays whenever the object is activated.</summary>
    public static SceneObject AddBurst(SceneObject effect)
    {
        Add(
            effect,
            static p =>
            {
                p.Burst = 50;
                p.Radius = 1.5f;
                p.Speed = (2, 9);
                p.Size = (0.15f, 0.55f);
                // Replaces the 0.7 to 1.3 seconds from Add, so that this large cloud lingers.
                p.Life = (1.4f, 2.4f);
            }
        );
        return SeaGameContent.SetLayer(effect, Layer);
    }

    /// <summary>Adds a trail of bubbles that is emitted while the object is active.</summary>
    public static SceneObject AddTrail(SceneObject effect)
    {
        Add(
            effect,
            static p =>
            {
                p.Loops = true;
                p.Duration = 1;
                // With the lives of 0.7 to 1.3 seconds set in Add, a steady trail holds between
                // about 15 and 29 bubbles.
                p.PerSecond = 22;
                p.Radius = 0.2f;
                p.Speed = (0.2f, 1);
                p.Size = (0.1f, 0.26f);
            }
        );
        return SeaGameContent.SetLayer(effect, Layer);
    }

    private static void Add(SceneObject effect, Action<Particles> setup) =>
        effect.AddParticles(p =>
        {
            p.Material = material;
            p.Colors = ParticleAssets.Water;
            p.Spread = 180;
            p.Gravity = -3;
            p.Drag = 2;
            p.Life = (0.7f, 1.3f);
            // Runs last so that the caller's values win; if it ran first, the shared life would
            // overwrite the longer one of AddBurst.
            setup(p);
        });
}
