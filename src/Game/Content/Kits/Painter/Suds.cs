/*
 * Emits soap bubbles in single bursts, each on a temporary scene object. Puff and Splash differ in
 * count and radius, and Splash adds a sound.
 */
using Driftrow.Content.Effects;

namespace Driftrow.Content.Kits.Painter;

/// <summary>Soap bubbles. They are transparent, because the brush does not reach what lies behind something opaque.</summary>
internal static class Suds
{
    /// <summary>
    /// One material serves the bursts, so it must not be altered for a single effect.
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
        // Must exceed the upper particle life, 0.8, or the last bubbles would be cut off.
        effect.Add<DestroyAfter>(static end => end.Seconds = 0.9f);
        effect.Fly(p =>
        {
            (p.Material, p.Colors, p.Burst, p.Radius, p.Spread, p.Gravity, p.Drag) = (foam, Sparks.Water, count, radius, 80, -0.6f, 2);
            (p.Speed, p.Size, p.Life) = ((0.6f, 2), (0.14f, 0.36f), (0.4f, 0.8f));
        });
    }
}
