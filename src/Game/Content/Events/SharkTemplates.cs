/*
 * Assembles the shark from nested objects and wires its components together. The root carries the
 * trigger, the health and the behaviours, a swimmer child marks the spot at sea level, and the
 * animated body hangs below the swimmer. SharkArrival moves only the body and the fin, so whatever
 * is attached to the root or the swimmer stays in place during the leap. One Health component is
 * shared by Shark, the health bar and SharkArrival, which surfaces early when damage is reported.
 * The factory creates each part before the component that refers to it.
 */
using Driftrow.Content.Effects;
using Driftrow.Content.Models;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Motions;
using Driftrow.Content.Scenes;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Events;

/// <summary>The template of the shark that attacks the raft. Its origin is on the edge of a tile, and it faces that tile.</summary>
public static class SharkTemplates
{
    /// <summary>The trigger radius, large enough for the player to hit the shark from anywhere on the tile.</summary>
    private const float TriggerRadius = 2.2f;

    /// <summary>The body's offset from the tile's edge; negative is out in the water.</summary>
    private const float BodyOffset = -0.85f;

    private const int HealthBarSortOrder = 3;

    public static Template Shark { get; } =
        new(
            "Shark",
            static () =>
            {
                var shark = new SceneObject("Shark") { Layer = Layers.Of("Zone") };
                shark.Add<CircleCollider>(c =>
                {
                    c.IsTrigger = true;
                    c.Radius = TriggerRadius;
                    c.Height = 4;
                    // Shifts the trigger towards the tile: along the shark's facing direction it
                    // reaches from 1.7 units behind the tile's edge to 2.7 units in front of it.
                    c.Center = new Vector3(0, 0, 0.5f);
                });
                // SharkArrival takes the height of the circling fin and the place of the splash
                // from this object, so it has to stay at the water's surface while the body moves.
                var swimmer = new SceneObject("Swimmer", shark.Transform)
                {
                    Transform = { LocalPosition = new Vector3(0, Sea.Level, BodyOffset) },
                };
                var body = AnimalModel.Of(AnimalCatalog.Shark).Build(swimmer.Transform);
                body.Transform.LocalScale = new Vector3(1.15f);
                body.Get<Animator>()!.Controller = SharkStates.Controller;
                // The bite clip calls OnBite on this component, which searches the parents for
                // SharkArrival and emits nothing until the leap is over. The emitter hangs from
                // the root, so it doesn't move with the body.
                body.Add<SharkJaws>(j => j.Splinters = BuildSplinters(shark.Transform));
                // Must be added before SharkArrival, whose OnCreated looks up the Health on this
                // object and subscribes to its damage event.
                var health = shark.Add<Health>();
                // OnCreated already uses all three references: it stores the body's current
                // position as the rest position of the leap and places the fin. The body must
                // therefore be in its final place by now.
                shark.Add<SharkArrival>(a =>
                {
                    a.Swimmer = swimmer.Transform;
                    a.Body = body.Transform;
                    a.Fin = BuildFin(shark.Transform);
                });
                // Has no position yet. SharkSignPlacement sets it on start, depending on the side
                // of the raft, and Shark receives the same transform.
                var hitPoint = new SceneObject("Hit", swimmer.Transform).Transform;
                shark.Add<SharkSignPlacement>(p =>
                {
                    p.Bar = BuildHealthBar(shark.Transform, health);
                    p.HitPoint = hitPoint;
                });
                return shark
                    .Add<Shark>(s =>
                    {
                        s.health = health;
                        s.hitPoint = hitPoint;
                        s.deathParticle = BuildDeathEffect(swimmer.Transform);
                        s.locationMarkerIcon = Icons.Of("shark");
                        s.locationMarkerColor = Palette.Red;
                    })
                    .Object;
            }
        );

    /// <summary>Builds the fin, the only part that is visible while the shark circles.</summary>
    private static Transform BuildFin(Transform shark)
    {
        var fin = Shape.CreateObject("Fin", MeshCache.Get("Shark Fin", static () => Shape.Of(DrawFin)), shark);
        fin.Transform.LocalScale = new Vector3(1.4f);
        fin.AddParticles(p =>
        {
            p.Colors = ParticleAssets.Water;
            // Ties the spray to the fin's movement, about nine drops per unit travelled, so it
            // follows the circling without any timing of its own.
            p.PerUnitMoved = 9;
            p.Loops = true;
            p.Gravity = 1;
            p.Drag = 2;
            p.Spread = 80;
            p.Speed = (0.4f, 1.2f);
            p.Size = (0.2f, 0.45f);
            p.Life = (0.5f, 1.1f);
            p.Radius = 0.3f;
        });
        return fin.Transform;
    }

    /// <summary>
    /// Draws each side as a fan of six triangles around a middle point. The outline lies flat at x
    /// = 0, and the middle is pushed 0.12 units sideways, which gives the fin its thickness.
    /// </summary>
    private static void DrawFin(MeshBuilder mesh)
    {
        Vector3[] outline =
        [
            new(0, -0.3f, 0.75f),
            new(0, 0.35f, 0.42f),
            new(0, 0.75f, 0.04f),
            new(0, 1.02f, -0.45f),
            new(0, 0.45f, -0.36f),
            new(0, -0.3f, -0.55f),
        ];
        foreach (var side in Faces.Sides)
        {
            var middle = new Vector3(side * 0.12f, 0.2f, 0);
            for (var i = 0; i < outline.Length; i++)
            {
                // The remainder closes the outline: for i = 5, the edge runs from the last point
                // back to point 0.
                var (from, to) = (outline[i], outline[(i + 1) % outline.Length]);
                // The two sides mirror each other, so the corner order is swapped on one of them.
                // Otherwise its triangles would face inwards.
                mesh.Triangle(middle, side > 0 ? from : to, side > 0 ? to : from, AnimalCatalog.Shark.Skin.Shade(1.1f));
            }
        }
    }

    /// <summary>Builds the emitter for the deck splinters of each bite.</summary>
    private static Particles BuildSplinters(Transform shark)
    {
        var holder = new SceneObject("Crumbs", shark) { Transform = { LocalPosition = new Vector3(0, 0.35f, 0.25f) } };
        return holder.AddParticles(static p =>
        {
            p.Mesh = ParticleAssets.Flake;
            p.Colors = [.. Palette.Planks, Palette.CutWood];
            p.Spread = 50;
            p.Gravity = 11;
            p.MaxSpin = 700;
            // Nothing is emitted when the shark appears; SharkJaws requests seven splinters per
            // bite.
            p.PlaysOnEnable = false;
            p.Speed = (3, 6.5f);
            p.Size = (0.3f, 0.55f);
            p.Life = (0.5f, 0.9f);
            p.Radius = 0.4f;
        });
    }

    /// <summary>
    /// Returns the transform of the whole sign, icon included, because SharkSignPlacement moves
    /// both together. The zero offset is only a starting value.
    /// </summary>
    private static Transform BuildHealthBar(Transform shark, Health health)
    {
        var bar = Make<ProgressBar>("Strength").Sized(230, 40);
        var sign = Widget.Sign(shark, Vector3.Zero, Row(Picture(Icons.Of("shark"), 74), bar).Spaced(8));
        sign.SortOrder = HealthBarSortOrder;
        return sign
            .Object.Add<UIHealthBar>(b =>
            {
                b.health = health;
                b.slider = bar;
            })
            .Transform;
    }

    /// <summary>Builds the death effect: a ring, a puff of smoke and stars.</summary>
    private static SceneObject BuildDeathEffect(Transform shark)
    {
        var poof = new SceneObject("Defeat", shark) { Transform = { LocalPosition = new Vector3(0, 1, 0) } };
        ExpandingRing.Add(
            poof,
            static r =>
            {
                r.Size = (0.4f, 2.6f);
                r.Seconds = 0.5f;
            }
        );
        poof.AddParticles(static p =>
        {
            p.Colors = [Palette.White, Palette.Cream];
            p.Burst = 22;
            p.Spread = 180;
            p.Gravity = -1;
            p.Drag = 3.5f;
            p.Speed = (2, 5);
            p.Size = (0.5f, 1.15f);
            p.Life = (0.5f, 0.95f);
            p.Radius = 0.5f;
        });
        poof.AddParticles(static p =>
        {
            p.Mesh = ParticleAssets.Star;
            p.Material = ParticleAssets.Glow;
            p.Colors = ParticleAssets.Gold;
            p.Burst = 18;
            p.Spread = 180;
            p.Gravity = 0;
            p.Drag = 2;
            p.Speed = (3, 7);
            p.Size = (0.5f, 0.9f);
            p.Life = (0.5f, 1);
        });
        // Outlasts all parts of the effect: the ring takes 0.5 seconds, and the longest-lived star
        // 1 second.
        poof.Add<DestroyAfter>(static e => e.Seconds = 1.5f);
        // Stays inactive at first, so that the effect doesn't play as soon as the shark is
        // created.
        poof.SetActive(false);
        return poof;
    }
}
