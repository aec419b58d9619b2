/*
 * Builds the water splash, with three delayed ripples and a spray of drops, and the fish that
 * flops on the deck. The splash runs by itself once created: its rings and particles carry their
 * own times. The fish template only assembles the model and a silent drop emitter and hands both
 * to FloppingFish, which does the animation and triggers the drops.
 */
using Driftrow.Content.Models;
using Driftrow.Content.Models.Items;
using Driftrow.Content.Scenes;

namespace Driftrow.Content.Effects;

/// <summary>The water splash and the flopping fish effects.</summary>
public static class Splashes
{
    /// <summary>The height at which <see cref="FXManager"/> spawns splashes, somewhat above sea level.</summary>
    private const float SpawnHeight = -0.035f;

    public static Template Water() =>
        new(
            "Water Splash",
            () =>
            {
                var splash = new SceneObject("Water Splash");
                var surface = new SceneObject("Surface", splash.Transform);
                // Cancels the spawn height, so the surface ends up 0.05 above the sea. This holds
                // only while the splash is spawned at SpawnHeight, so the two must change
                // together.
                surface.Transform.LocalPosition = new Vector3(0, Sea.Level - SpawnHeight + 0.05f, 0);
                for (var ring = 0; ring < 3; ring++)
                {
                    // Ripples start at 0, 0.22 and 0.44 seconds and grow to radii of 2, 1.78 and
                    // 1.56, so later ones stay inside earlier ones. The last ends after 1.54
                    // seconds.
                    var delay = ring * 0.22f;
                    ExpandingRing.Add(
                        surface,
                        r =>
                        {
                            r.Size = (0.2f, 2 - delay);
                            r.Seconds = 1.1f;
                            r.Delay = delay;
                            r.Color = Color.White.WithAlpha(0.85f);
                        }
                    );
                }

                surface.AddParticles(p =>
                {
                    p.Colors = ParticleAssets.Water;
                    p.Burst = 34;
                    p.Spread = 30;
                    p.Gravity = 11;
                    p.Speed = (3, 8.5f);
                    p.Size = (0.18f, 0.5f);
                    p.Life = (0.6f, 1.2f);
                    p.Radius = 0.35f;
                });
                return splash;
            }
        );

    /// <summary>A fish that the tidal wave leaves flopping on the deck.</summary>
    public static Template Fish() =>
        new(
            "Splashing Fish",
            () =>
            {
                var root = new SceneObject("Splashing Fish");
                // The species is drawn each time a fish is created: about 70 % are the common fish
                // and the rest the big one.
                var fish = Shape.CreateObject(
                    "Fish",
                    ItemCatalog.Mesh(Chance.Value < 0.7f ? ResourceManager.Type.FISH : ResourceManager.Type.BIGFISH),
                    root.Transform
                );
                // The emitter belongs to the root and not to the fish, so drops spray from the
                // deck and are not affected by the fish's tumbling or shrinking.
                var drops = root.AddParticles(p =>
                {
                    p.Colors = ParticleAssets.Water;
                    p.Spread = 60;
                    p.Gravity = 10;
                    // Nothing is emitted until FloppingFish calls Emit, with 16 drops at the first
                    // landing and 5 at each later one.
                    p.PlaysOnEnable = false;
                    p.Speed = (1.5f, 3.5f);
                    p.Size = (0.1f, 0.2f);
                    p.Life = (0.35f, 0.6f);
                    p.Radius = 0.2f;
                });
                // Both references must be set in this setup, because FloppingFish poses the fish
                // as soon as it is created.
                root.Add<FloppingFish>(f =>
                {
                    f.Fish = fish.Transform;
                    f.Drops = drops;
                });
                return root;
            }
        );
}
