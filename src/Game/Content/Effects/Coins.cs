/*
 * Builds the flying coin, alone or with an amount sign, and the burst of coins, stars and a ring.
 * Each public method returns a template whose function builds a new object when it runs, so the
 * random and timed parts start fresh. The two flying coins share BuildFlyingCoin and carry no
 * timer, so whatever spawns them has to end them, while the burst removes itself through
 * DestroyAfter.
 */
using Driftrow.Content.Models;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Effects;

/// <summary>Flying coins and the coin burst.</summary>
public static class Coins
{
    /// <summary>The coin mesh. It is upright, so that it flashes as it spins.</summary>
    internal static readonly MeshData Coin = Shape.Of(mesh =>
    {
        var rim = Color.Hex(0xF0A020);
        var face = Color.Hex(0xFFD23F);
        // The tilt of 90 degrees turns the upright cylinder on its side, so its axis lies along z.
        // Starting at -0.06 with a height of 0.12 centres the coin on the origin, and it spins
        // about its middle.
        using (mesh.At(new Vector3(0, 0, -0.06f), new Vector3(90, 0, 0)))
            mesh.Frustum(Vector3.Zero, bottomRadius: 0.34f, topRadius: 0.34f, height: 0.12f, rim, sides: 18);
        // The second pass turns the face by 180 degrees, so the back of the coin looks like the
        // front.
        foreach (var yaw in new[] { 0, 180 })
        {
            using (mesh.At(0, 0, 0, yaw))
            using (mesh.At(new Vector3(0, 0, 0.065f), new Vector3(90, 0, 0)))
            {
                // Emission stays set on the builder until it is changed, so it goes back to 0
                // before the bars are drawn. Otherwise they would glow like the face.
                mesh.Emission = 0.25f;
                mesh.Disc(Vector3.Zero, 0.28f, face, 18);
                mesh.Emission = 0;
                foreach (var x in new[] { -0.1f, 0, 0.1f })
                    mesh.Slab(new Vector3(x, 0, 0), new Vector3(0.05f, 0.02f, 0.26f), rim, 0);
            }
        }
    });

    public static Template Single() => new("Coin", () => BuildFlyingCoin(size: 1.15f));

    public static Template WithAmount() =>
        new(
            "Coin",
            () =>
            {
                var coin = BuildFlyingCoin(size: 1.25f);
                // The sign hangs on the coin's root and not on its model, so it neither spins nor
                // takes on the model's scale.
                Widget.Sign(coin.Transform, new Vector3(0, 0.75f, 0), Text("", Signs.Money).With(t => t.Wraps = false), isOverlay: false);
                return coin;
            }
        );

    public static Template Burst() =>
        new(
            "Coin Burst",
            () =>
            {
                var burst = new SceneObject("Coin Burst");
                // The ring is a child that destroys only itself after 0.35 seconds. The burst
                // object lives on for its particles.
                ExpandingRing.Add(
                    burst,
                    r =>
                    {
                        r.Size = (0.2f, 1.5f);
                        r.Seconds = 0.35f;
                        r.Color = Color.Hex(0xFFE98A, 0.8f);
                    }
                );
                burst.AddParticles(p =>
                {
                    p.Mesh = Coin;
                    p.Burst = 10;
                    p.Spread = 50;
                    p.Gravity = 13;
                    p.MaxSpin = 700;
                    p.Speed = (3.5f, 6);
                    p.Size = (0.55f, 0.8f);
                    p.Life = (0.6f, 0.85f);
                });
                burst.AddParticles(p =>
                {
                    p.Mesh = ParticleAssets.Star;
                    p.Material = ParticleAssets.Glow;
                    p.Colors = ParticleAssets.Gold;
                    p.Burst = 12;
                    p.Spread = 180;
                    p.Gravity = 0;
                    p.Drag = 3;
                    p.Speed = (2.5f, 5.5f);
                    p.Size = (0.4f, 0.75f);
                    p.Life = (0.3f, 0.6f);
                });
                // One second outlasts the ring and the longest particle life of 0.85 seconds.
                // Raise it if a longer life is set above, or the particles are cut off.
                burst.Add<DestroyAfter>(e => e.Seconds = 1);
                return burst;
            }
        );

    private static SceneObject BuildFlyingCoin(float size)
    {
        var coin = new SceneObject("Coin");
        // The model is a child of its own, so that the spin of 900 degrees per second (2.5 turns)
        // and the scale do not reach the star emitter or a sign on the root.
        var model = Shape.CreateObject("Model", Coin, coin.Transform);
        model.Transform.LocalScale = new Vector3(size);
        model.Add<SpinAndBob>(t => t.Speed = 900);
        coin.AddParticles(p =>
        {
            p.Mesh = ParticleAssets.Star;
            p.Material = ParticleAssets.Glow;
            p.Colors = ParticleAssets.Gold;
            // Stars are tied to the distance covered, about 3 per unit, so the trail is equally
            // dense for slow and fast coins.
            p.PerUnitMoved = 3;
            p.Loops = true;
            p.Gravity = 1;
            p.Speed = (0, 0.4f);
            p.Size = (0.3f, 0.55f);
            p.Life = (0.25f, 0.45f);
            p.Radius = 0.15f;
        });
        return coin;
    }
}
