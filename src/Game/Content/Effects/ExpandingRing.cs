/*
 * Animates a flat ring in unscaled time: Add creates it as a child of the effect, OnCreated gives
 * it a material, and OnFrame grows and fades it until it destroys its own object. Seconds is a
 * divisor and must be above zero.
 */
using Driftrow.Content.Models;

namespace Driftrow.Content.Effects;

/// <summary>A ring that grows and fades out, used for ripples and bursts.</summary>
internal sealed class ExpandingRing : Component
{
    private float age;
    private Material material = null!;

    public float Delay { get; set; }

    public float Seconds { get; set; } = 0.5f;

    /// <summary>Radius at the start and at the end.</summary>
    public (float From, float To) Size { get; set; } = (0.1f, 1);

    public Color Color { get; set; } = Color.White;

    public static ExpandingRing Add(SceneObject effect, Action<ExpandingRing> setup) =>
        Shape.CreateObject("Ring", ParticleAssets.Ring, effect.Transform).Add(setup);

    protected override void OnCreated()
    {
        // Each ring needs its own material, because UpdateRing changes the colour every frame and
        // a shared one would fade all rings together.
        material = new Material(Color) { IsUnlit = true, IsTransparent = true };
        var ring = Get<MeshRenderer>()!;
        ring.Material = material;
        ring.CastsShadow = false;
        UpdateRing();
    }

    protected override void OnFrame()
    {
        age += Clock.UnscaledDelta;
        UpdateRing();
        if (age >= Delay + Seconds)
            Engine.Scenes.Destroy(Object);
    }

    private void UpdateRing()
    {
        var progress = Math.Clamp((age - Delay) / Seconds, 0, 1);
        // Growth starts fast and the fade starts slowly. Halfway through, the ring has covered
        // 0.75 of its growth and still has 0.75 of its alpha.
        var grown = 1 - ((1 - progress) * (1 - progress));
        var size = age < Delay ? 0 : float.Lerp(Size.From, Size.To, grown);
        Transform.LocalScale = new Vector3(size);
        material.Color = Color.WithAlpha(Color.A * (1 - (progress * progress)));
    }
}
