/*
 * Assembles the golden tool pickup from nested objects: the root holds the ring, beams, stars,
 * sound and trigger zone, a pivot below it spins and bobs, and a mount below that holds the tool's
 * fixed rotation and scale. The mount is left empty and passed to GoldenTool together with the
 * zone, so both must exist before that component is added.
 */
using Driftrow.Content.Models;
using Driftrow.Content.Sounds;
using Driftrow.Content.World;

namespace Driftrow.Content.Effects;

/// <summary>The golden tool pickup: a tool floating above a glowing ring.</summary>
public static class GoldenTools
{
    /// <summary>
    /// Sizes the visible ring, the beams and the area of the stars. The trigger zone does not
    /// follow it, since its radius comes from PaySpot.
    /// </summary>
    private const float RingRadius = 0.8f;
    private const float Size = 0.88f;
    private const float BeamHeight = 2.6f;

    /// <summary>The appearance sound plays within this distance, which is about the visible range.</summary>
    private const float SoundRange = 10;

    /// <summary>How long the player must stand in the ring, so that walking across does not open the offer.</summary>
    private const float ActivationSeconds = 0.8f;

    private static readonly Color gold = Color.Hex(0xFFAA1C);

    /// <summary>Rotates a tool from its orientation in the hand to an upright one.</summary>
    private static readonly Quaternion uprightRotation = Quaternion.CreateFromRotationMatrix(
        new Matrix4x4(-0.7071f, 0.7071f, 0, 0, 0, 0, 1, 0, 0.7071f, 0.7071f, 0, 0, 0, 0, 0, 1)
    );

    public static Template Place() =>
        new(
            "Golden Tool",
            () =>
            {
                var pickup = new SceneObject("Golden Tool");
                var pivot = new SceneObject("Pivot", pickup.Transform);
                // The height must be set before SpinAndBob is added, because that component
                // records its rest position when it is created. The tool then moves between 1.05
                // and 1.35.
                pivot.Transform.LocalPosition = new Vector3(0, 1.2f, 0);
                pivot.Add<SpinAndBob>(t =>
                {
                    t.Speed = 70;
                    t.BobHeight = 0.15f;
                });
                // SpinAndBob keeps changing the pivot's rotation, so the upright correction sits
                // on a separate child. The tool stays upright while the pivot turns it about the
                // vertical axis.
                var mount = new SceneObject("Mount", pivot.Transform)
                {
                    Transform = { LocalRotation = uprightRotation, LocalScale = new Vector3(Size) },
                };
                var ring = Shape.CreateObject("Ring", ParticleAssets.Ring, pickup.Transform);
                // The ring mesh has a radius of 1, so the scale is the radius in units.
                ring.Transform.LocalScale = new Vector3(RingRadius);
                ring.Transform.LocalPosition = new Vector3(0, 0.06f, 0);
                ring.Get<MeshRenderer>()!.Material = new Material(Palette.Gold) { IsUnlit = true };
                // A wide, faint shaft encloses a narrow, stronger one (radii 0.64 and 0.36), which
                // makes the light look denser towards the middle.
                AddBeam(pickup.Transform, RingRadius * 0.8f, 0.28f);
                AddBeam(pickup.Transform, RingRadius * 0.45f, 0.35f);
                pickup.AddParticles(p =>
                {
                    p.Mesh = ParticleAssets.Star;
                    p.Material = new Material { IsUnlit = true };
                    p.Colors = ParticleAssets.Gold;
                    // With lives of 0.9 to 1.6 seconds, this rate keeps roughly 8 to 14 stars in
                    // the air.
                    p.PerSecond = 9;
                    p.Loops = true;
                    p.Duration = 1;
                    p.Speed = (0.8f, 1.6f);
                    p.Size = (0.35f, 0.7f);
                    p.Life = (0.9f, 1.6f);
                    p.Radius = RingRadius;
                    p.Gravity = 0;
                    p.Spread = 8;
                });
                pickup.Add<AppearanceSound>(static a =>
                {
                    a.Sound = "golden-tool";
                    a.MaxDistance = SoundRange;
                });
                pickup.Layer = Layers.Of("Zone");
                // The collider is a trigger, so the player can walk into the ring instead of being
                // stopped at its edge.
                pickup.Add<CircleCollider>(c =>
                {
                    c.Radius = PaySpot.MaxCenterZoneRadius;
                    c.Height = 2;
                    c.IsTrigger = true;
                });
                var zone = pickup.Add<TriggerCustomAction>(z =>
                {
                    z.triggerActivationTime = ActivationSeconds;
                    z.triggerIndicator = HutFrame.BuildWaitIndicator(pickup.Transform, "star");
                });
                pickup.Add<GoldenTool>(tool =>
                {
                    tool.mountPoint = mount;
                    tool.action = zone;
                    tool.goldColor = gold;
                });
                return pickup;
            }
        );

    /// <summary>Adds a shaft of light that is visible from a distance.</summary>
    private static void AddBeam(Transform pickup, float radius, float alpha)
    {
        // Both beams use one cached mesh of height 1 whose radius narrows from 1 to 0.8. The scale
        // below gives each its size, so the outer beam goes from 0.64 at the ground to about 0.51
        // at the top.
        var beam = Shape.CreateObject(
            "Beam",
            MeshCache.Get("Beam", static () => Shape.Of(static mesh => mesh.Lathe([new(1, 0), new(0.8f, 1)], Color.White, 20))),
            pickup
        );
        beam.Transform.LocalScale = new Vector3(radius, BeamHeight, radius);
        var renderer = beam.Get<MeshRenderer>()!;
        // The material is made per beam, since the alpha differs.
        renderer.Material = new Material(Color.Hex(0xFFF3B0, alpha)) { IsUnlit = true, IsTransparent = true };
        renderer.CastsShadow = false;
    }
}
