/*
 * Builds the treasure chest from code: meshes, colliders, glitter and animation. Template and
 * Solid both go through Build, which adds physics, particles and the animator around Model; Still
 * uses Model alone. The clips find "Box", "Lid" and "Glitter" by name, so those object names must
 * stay in step with the rig lookups. Arrive leads by itself into the closed loop, which switches
 * the glitter on, while the open state has to be requested from outside this class.
 */
using Driftrow.Content.Effects;
using Driftrow.Content.Models;
using Driftrow.Content.Models.Animals;
using KyrraSDK;

namespace Driftrow.Content.Rewards;

/// <summary>The treasure chest's model. It drops onto the raft, hops to attract attention, and opens when collected.</summary>
public static class ChestModel
{
    private const float Width = 1.5f;
    private const float Depth = 1;
    /// <summary>
    /// The height of the box without the lid, which adds up to 0.85 * Depth / 2, about 0.43.
    /// </summary>
    private const float Height = 0.7f;

    /// <summary>The chest's scale on the raft: small enough to fit a tile's corner and let the player walk past.</summary>
    private const float Scale = 0.68f;

    private static readonly Color wood = Color.Hex(0x8E5BD0);

    private static readonly AnimatorController states = new(
        new AnimatorLayer(
            "Chest",
            new AnimatorState("Arrive", new Clip(0.6f, Arrive)),
            new AnimatorState(BaseTreasureCollect.ClosedState, new Clip(2, Rattle, loops: true)),
            new AnimatorState(BaseTreasureCollect.OpenState, new Clip(0.6f, Open))
        )
        {
            // Clip times run from 0 to 1, so this moves on once Arrive has played to its end.
            Transitions = [new Transition("Arrive", BaseTreasureCollect.ClosedState) { After = 1 }],
        }
    );

    /// <summary>A chest that the player walks into.</summary>
    public static Template Template { get; } = new("Treasure Chest", static () => Build(isSolid: false));

    /// <summary>A chest that also falls and comes to rest on the deck.</summary>
    public static Template Solid { get; } = new("Treasure Chest", static () => Build(isSolid: true));

    /// <summary>The chest without behaviour, for rendering icons. Like all models, it faces +z.</summary>
    public static Template Still(bool isOpen) =>
        new(
            "Chest Picture",
            () =>
            {
                var still = new SceneObject("Chest");
                var model = Model(still.Transform);
                // The meshes have their front at -z, so a half turn makes the picture face +z.
                model.Transform.LocalRotation = Angles.Yaw(180);
                // The same angle at which the Open clip ends.
                if (isOpen)
                    model.Transform.Find("Lid")!.LocalAngles = new Vector3(105, 0, 0);
                return still;
            }
        );

    private static SceneObject Build(bool isSolid)
    {
        var chest = new SceneObject("Treasure Chest") { Layer = Layers.Of(isSolid ? "Collectable" : "Zone") };
        // The spawner fits the first collider to the model.
        chest.Add<BoxCollider>(static box => box.IsTrigger = true);
        if (isSolid)
        {
            // This collider must come second, because the spawner resizes the first. With the
            // scale applied it measures 1.02 by 0.476 by 0.68, and the centre at half height puts
            // its underside at the chest's origin.
            chest.Add<BoxCollider>(static box =>
            {
                box.Size = Scale * new Vector3(Width, Height, Depth);
                box.Center = new Vector3(0, box.Size.Y / 2, 0);
            });
        }

        chest.Add<FreeBody>();
        // The scale sits on a child, so the colliders and glitter are laid out in unscaled units.
        // The clips move the box below this child, so a hop leaves the colliders where they are.
        Model(new SceneObject("Model", chest.Transform) { Transform = { LocalScale = new Vector3(Scale) } }.Transform);
        var glitter = chest.AddParticles(static p =>
        {
            p.Mesh = ParticleAssets.Star;
            p.Material = ParticleAssets.Glow;
            p.Colors = ParticleAssets.Gold;
            p.PerSecond = 7;
            p.Loops = true;
            p.Duration = 1;
            p.Speed = (0.6f, 1.4f);
            p.Size = (0.3f, 0.65f);
            p.Life = (0.6f, 1.1f);
            p.Radius = 0.7f;
            p.Gravity = 0;
            p.Spread = 40;
        });
        glitter.Object.Name = "Glitter";
        // The glitter is outside the scaled child, so the scale is applied by hand to reach the
        // box's top edge, at 0.476.
        glitter.Transform.LocalPosition = new Vector3(0, Scale * Height, 0);
        // Inactive until the chest has landed, or the spawner would fit the collider to the particles.
        glitter.Object.SetActive(false);
        chest.Add<Animator>(static a => a.Controller = states);
        return chest;
    }

    /// <summary>Builds the box and lid, with the front towards the camera.</summary>
    private static SceneObject Model(Transform parent)
    {
        // The lid is a child of the box, so it follows each hop and squash. Its origin lies on the
        // top back edge, which makes a rotation about x swing it open. Both meshes are cached by
        // name, so chests share them.
        var model = Shape.CreateObject("Box", MeshCache.Get("Chest box", static () => Shape.Of(Box)), parent);
        Shape.CreateObject("Lid", MeshCache.Get("Chest lid", static () => Shape.Of(Lid)), model.Transform).Transform.LocalPosition =
            new Vector3(0, Height, Depth / 2);
        return model;
    }

    private static void Box(MeshBuilder mesh)
    {
        for (var plank = 0; plank < 3; plank++)
            mesh.Box(new Vector3(0, plank * Height / 3, 0), new Vector3(Width, Height / 3, Depth), mesh.Vary(wood, 0.06f), 0.025f);
        // The planks are solid blocks; this dark, inset slab looks like the inside when the lid is
        // open.
        mesh.Slab(new Vector3(0, Height, 0), new Vector3(Width - 0.2f, 0.045f, Depth - 0.2f), wood.Shade(0.35f), 0);
        // Applies to what is added afterwards, so the gold and the blue gem glow but the wood does
        // not. Lid relies on the same order.
        mesh.Emission = 0.3f;
        mesh.Box(new Vector3(0, Height - 0.08f, 0), new Vector3(Width + 0.08f, 0.11f, Depth + 0.08f), Palette.Gold, 0.03f);
        mesh.Box(Vector3.Zero, new Vector3(Width + 0.08f, 0.11f, Depth + 0.08f), Palette.Gold, 0.03f);
        // The straps use the same offset and width as those on the lid, so they line up when it is
        // closed.
        foreach (var side in Faces.Sides)
            mesh.Box(new Vector3(side * 0.5f, 0, 0), new Vector3(0.17f, Height, Depth + 0.06f), Palette.Gold, 0.025f);
        mesh.Box(new Vector3(0, Height - 0.34f, -Depth / 2), new Vector3(0.34f, 0.36f, 0.14f), Palette.Gold, 0.05f);
        mesh.Ball(new Vector3(0, Height - 0.17f, (-Depth / 2) - 0.07f), new Vector3(0.1f, 0.11f, 0.06f), Color.Hex(0x3FB4FF), 1);
    }

    /// <summary>Builds the lid, a half cylinder with its origin at the hinge.</summary>
    private static void Lid(MeshBuilder mesh)
    {
        Arch(mesh, 0, Width, Depth / 2, step => wood.Shade(step % 2 == 0 ? 1.1f : 1));
        mesh.Emission = 0.3f;
        foreach (var side in Faces.Sides)
            Arch(mesh, side * 0.5f, 0.17f, (Depth / 2) + 0.035f, static _ => Palette.Gold);
    }

    /// <summary>
    /// Adds a flattened half cylinder along x, in the lid's space. With radius 0.5, step 0 lies at
    /// z = -1, the front edge, and step 7 at z = 0, the hinge. A larger radius, as for the straps,
    /// stands out on both sides.
    /// </summary>
    private static void Arch(MeshBuilder mesh, float x, float width, float radius, Func<int, Color> paint)
    {
        const int Steps = 7;
        var (left, right) = (x - (width / 2), x + (width / 2));
        Vector3 Rim(float along, int step) =>
            new(along, 0.85f * radius * MathF.Sin(step * MathF.PI / Steps), (-Depth / 2) - (radius * MathF.Cos(step * MathF.PI / Steps)));
        for (var step = 0; step < Steps; step++)
        {
            mesh.Cloth(Rim(left, step), Rim(left, step + 1), Rim(right, step + 1), Rim(right, step), paint(step));
            foreach (var end in (float[])[left, right])
            {
                var hub = new Vector3(end, 0, -Depth / 2);
                // The end cap is drawn with both windings, so it shows from outside and from
                // beneath the open lid.
                mesh.Triangle(hub, Rim(end, step), Rim(end, step + 1), paint(1));
                mesh.Triangle(hub, Rim(end, step + 1), Rim(end, step), paint(1));
            }
        }
    }

    private static void Arrive(Rig rig, float time)
    {
        // Squaring the fraction makes the fall accelerate: the offset is 3 at the start, 2.25 at
        // time 0.25 and 0 at 0.5, which is 0.3 seconds into the clip. The squash starts at that
        // moment.
        var falling = Math.Min(1, time / 0.5f);
        rig["Box"].Move(0, 3 * (1 - (falling * falling))).Squash(1 - (0.3f * Motion.Bump(time, 0.5f, 0.85f)));
    }

    private static void Rattle(Rig rig, float time)
    {
        var glitter = rig["Glitter"].Object;
        glitter?.SetActive(true);
        // A chest that was open before has stopped it.
        if (glitter?.Get<Particles>() is { IsEmitting: false } particles)
            particles.Play();
        // The hop takes the span from 0.6 to 0.8 of the two-second loop, with one squash before it
        // and one on landing. The tilt is multiplied by the hop, so the chest rocks only in the
        // air.
        var hop = Motion.Bump(time, 0.6f, 0.8f);
        rig["Box"]
            .Move(0, 0.22f * hop)
            .Rotate(0, 0, 6 * hop * Motion.Wave(time * 10))
            .Squash(1 - (0.1f * (Motion.Bump(time, 0.5f, 0.6f) + Motion.Bump(time, 0.8f, 0.92f))));
        rig["Lid"].Rotate(14 * Motion.Bump(time, 0.68f, 0.85f), 0, 0);
    }

    private static void Open(Rig rig, float time)
    {
        // The swing to 105 degrees is over halfway through, and the overlapping bump carries the
        // lid up to 14 degrees further before it settles.
        rig["Lid"].Rotate((105 * Motion.Ease(time, 0, 0.5f)) + (14 * Motion.Bump(time, 0.35f, 1)), 0, 0);
        rig["Glitter"].Object?.Get<Particles>()?.Stop();
    }
}
