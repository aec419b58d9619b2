/*
 * Describes two looping effects as templates, each with a delegate that builds a new SceneObject
 * and configures its particle emitters. Income emits at a steady rate and is handed over inactive,
 * so its user has to switch it on; Dust is left active and emits by distance moved.
 */
using Driftrow.Content.Models;
using Driftrow.Content.Models.Items;

namespace Driftrow.Content.Effects;

/// <summary>Looping particle effects that are attached to a character.</summary>
public static class Auras
{
    /// <summary>Rising coins and sparkles, shown while the income boost is active.</summary>
    public static Template Income() =>
        new(
            "Income",
            static () =>
            {
                var aura = new SceneObject("Income");
                aura.AddParticles(static p =>
                {
                    p.Mesh = ItemCatalog.Mesh(ResourceManager.Type.COIN);
                    // With lives of 1 to 1.6 seconds, 9 a second keeps roughly 9 to 14 coins in
                    // view. Raising either value raises that number.
                    p.PerSecond = 9;
                    p.Loops = true;
                    p.Duration = 1;
                    // Negative gravity makes the pieces rise, as in the other emitters here.
                    p.Gravity = -0.6f;
                    p.Spread = 12;
                    p.MaxSpin = 420;
                    p.Speed = (1, 1.8f);
                    p.Size = (0.75f, 1.1f);
                    p.Life = (1, 1.6f);
                    p.Radius = 0.9f;
                });
                aura.AddParticles(static p =>
                {
                    p.Mesh = ParticleAssets.Star;
                    p.Material = ParticleAssets.Glow;
                    p.Colors = ParticleAssets.Gold;
                    // At 14 a second and lives of 0.8 to 1.4 seconds, about 11 to 20 stars exist
                    // at once, somewhat more than the coins.
                    p.PerSecond = 14;
                    p.Loops = true;
                    p.Duration = 1;
                    p.Gravity = -0.4f;
                    p.Spread = 20;
                    p.Speed = (0.8f, 1.6f);
                    p.Size = (0.4f, 0.8f);
                    p.Life = (0.8f, 1.4f);
                    p.Radius = 1;
                });
                // Done after both emitters are added, so the whole aura starts switched off and
                // shows nothing until it is activated.
                aura.SetActive(false);
                return aura;
            }
        );

    /// <summary>The dust trail behind a walking character.</summary>
    public static Template Dust() =>
        new(
            "Dust",
            static () =>
            {
                var dust = new SceneObject("Dust");
                dust.AddParticles(static p =>
                {
                    p.Colors = [Palette.Cream, Color.Hex(0xF3DDB8)];
                    // Tied to distance instead of time: 10 units of walking give about 11 puffs,
                    // and PerSecond is not set, unlike in Income.
                    p.PerUnitMoved = 1.1f;
                    p.Loops = true;
                    p.Duration = 1;
                    p.Gravity = -0.4f;
                    p.Drag = 2;
                    p.Spread = 50;
                    p.Speed = (0.4f, 1);
                    p.Size = (0.14f, 0.3f);
                    p.Life = (0.3f, 0.55f);
                    p.Radius = 0.25f;
                });
                return dust;
            }
        );
}
