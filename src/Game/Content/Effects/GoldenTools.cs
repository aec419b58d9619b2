using Driftrow.Content.Models;
using Driftrow.Content.Sounds;
using Driftrow.Content.World;

namespace Driftrow.Content.Effects;

/// <summary>The golden tool pickup: a tool floating above a glowing ring.</summary>
public static class GoldenTools
{
    private const float RingRadius = 0.8f;
    private const float Size = 0.88f;
    private const float BeamHeight = 2.6f;

    /// <summary>The appearance sound plays within this distance, which is about the visible range.</summary>
    private const float Hearing = 10;

    /// <summary>How long the player must stand in the ring, so that walking across does not open the offer.</summary>
    private const float Hesitation = 0.8f;

    private static readonly Color gold = Color.Hex(0xFFAA1C);

    /// <summary>Rotates a tool from its orientation in the hand to an upright one.</summary>
    private static readonly Quaternion aslant = Quaternion.CreateFromRotationMatrix(
        new Matrix4x4(-0.7071f, 0.7071f, 0, 0, 0, 0, 1, 0, 0.7071f, 0.7071f, 0, 0, 0, 0, 0, 1)
    );

    public static Template Place() =>
        new(
            "Golden Tool",
            () =>
            {
                var place = new SceneObject("Golden Tool");
                var pivot = new SceneObject("Pivot", place.Transform);
                pivot.Transform.LocalPosition = new Vector3(0, 1.2f, 0);
                pivot.Add<SpinAndBob>(t =>
                {
                    t.Speed = 70;
                    t.Bob = 0.15f;
                });
                var mount = new SceneObject("Mount", pivot.Transform)
                {
                    Transform = { LocalRotation = aslant, LocalScale = new Vector3(Size) },
                };
                var ring = Shape.Show("Ring", Sparks.Ring, place.Transform);
                ring.Transform.LocalScale = new Vector3(RingRadius);
                ring.Transform.LocalPosition = new Vector3(0, 0.06f, 0);
                ring.Get<MeshRenderer>()!.Material = new Material(Palette.Gold) { IsUnlit = true };
                Beam(place.Transform, RingRadius * 0.8f, 0.28f);
                Beam(place.Transform, RingRadius * 0.45f, 0.35f);
                place.Fly(p =>
                {
                    p.Mesh = Sparks.Star;
                    p.Material = new Material { IsUnlit = true };
                    p.Colors = Sparks.Gold;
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
                place.Add<AppearanceSound>(static a =>
                {
                    a.Sound = "golden-tool";
                    a.Reach = Hearing;
                });
                place.Layer = Layers.Of("Zone");
                place.Add<CircleCollider>(c =>
                {
                    c.Radius = PaySpot.FreeRadius;
                    c.Height = 2;
                    c.IsTrigger = true;
                });
                var zone = place.Add<TriggerCustomAction>(z =>
                {
                    z.triggerActivationTime = Hesitation;
                    z.triggerIndicator = HutFrame.Waiting(place.Transform, "star");
                });
                place.Add<GoldenTool>(tool =>
                {
                    tool.mountPoint = mount;
                    tool.action = zone;
                    tool.goldColor = gold;
                });
                return place;
            }
        );

    /// <summary>Adds a shaft of light that is visible from a distance.</summary>
    private static void Beam(Transform place, float radius, float strength)
    {
        var beam = Shape.Show(
            "Beam",
            MeshCache.Get("Beam", static () => Shape.Of(static mesh => mesh.Lathe([new(1, 0), new(0.8f, 1)], Color.White, 20))),
            place
        );
        beam.Transform.LocalScale = new Vector3(radius, BeamHeight, radius);
        var seen = beam.Get<MeshRenderer>()!;
        seen.Material = new Material(Color.Hex(0xFFF3B0, strength)) { IsUnlit = true, IsTransparent = true };
        seen.CastsShadow = false;
    }
}
