/*
 * Emits bursts of bubbles, each from a scene object of its own that removes itself. Puff is a
 * small silent burst, while Splash is larger and plays a sound.
 */
using Driftrow.Content.Effects;

namespace Driftrow.Content.Kits.Painter;

/// <summary>Soap bubble effects. They are transparent, because opaque objects block the brush.</summary>
internal static class SoapBubbles
{
    /// <summary>
    /// Shared by the bursts, so changing it at run time alters those already in the air.
    /// </summary>
    private static readonly Material foam = new(Color.White.WithAlpha(0.8f)) { IsUnlit = true };

    public static void Puff(Vector3 position) => Emit(position, count: 2, radius: 0.4f);

    public static void Splash(Vector3 position)
    {
        Emit(position, count: 36, radius: 1.2f);
        SoundManager.PlayClip("splash");
    }

    private static void Emit(Vector3 position, int count, float radius)
    {
        var effect = new SceneObject("Suds") { Transform = { Position = position } };
        // Longer than the longest particle life of 0.8, so bubbles vanish before their object
        // does.
        effect.Add<DestroyAfter>(static end => end.Seconds = 0.9f);
        effect.AddParticles(p =>
        {
            p.Material = foam;
            p.Colors = ParticleAssets.Water;
            p.Burst = count;
            p.Radius = radius;
            p.Spread = 80;
            p.Gravity = -0.6f;
            p.Drag = 2;
            p.Speed = (0.6f, 2);
            p.Size = (0.14f, 0.36f);
            p.Life = (0.4f, 0.8f);
        });
    }
}
