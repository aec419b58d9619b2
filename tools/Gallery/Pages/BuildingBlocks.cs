/*
 * Lays out one scene with a floor, a main camera and several engine components, then starts an ad
 * break and a countdown over it. Build is the entry point and calls one helper per exhibit. The
 * helpers share no fields; what they have in common is the scene itself, above all the floor's
 * World layer, on which the draggable melon depends. Once Build returns, the exhibits keep
 * themselves going: callbacks alternate the sailor's animations, PathFollower moves the fish on
 * each frame, and the end of a drag saves the melon.
 */
using System.Numerics;
using Driftrow.Content.Interface;
using Driftrow.Content.Models;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Items;
using Driftrow.Engine;
using Driftrow.Engine.Animation;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Json;
using Driftrow.Engine.Physics;
using Driftrow.Engine.Ui;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Gallery.Pages;

/// <summary>Demonstrates components that no scene of the game uses.</summary>
public static class BuildingBlocks
{
    public static void Build()
    {
        var floor = Shape.CreateObject(
            "Floor",
            Shape.Of(mesh => mesh.Slab(new Vector3(0, -0.5f, 0), new Vector3(14, 0.5f, 20), Palette.Grass))
        );
        // The melon's dragger casts its rays against this layer, so a floor on another layer would
        // give the drag nothing to hit.
        floor.Layer = Layers.Of("World");
        floor.Add<BoxCollider>(c =>
        {
            // A centre of -0.25 and a height of 0.5 put the collider between -0.5 and 0, so its
            // top lies at height 0, where the exhibits stand.
            c.Center = new Vector3(0, -0.25f, 0);
            c.Size = new Vector3(14, 0.5f, 20);
        });
        new SceneObject("Camera").Add<Camera>(camera =>
        {
            camera.IsMain = true;
            camera.Transform.Position = new Vector3(0, 9, -15);
            camera.Transform.LookAt(new Vector3(0, 0.6f, 0));
        });
        DressedFigure.Build(new Vector3(-2.4f, 0, 3.4f));
        ShowAnimationPresets(new Vector3(2.4f, 0, 3.4f));
        ShowPath();
        ShowDraggable();
        AdBreak.Build();
        AdCountdown.DoCountdown(10, null);
    }

    /// <summary>
    /// The sign gets an object of its own at the given position, hence the zero offset. With
    /// wrapping off, the title stays on one line.
    /// </summary>
    private static void AddTitle(string text, Vector3 position) =>
        Widget.Sign(
            new SceneObject(text) { Transform = { LocalPosition = position } }.Transform,
            Vector3.Zero,
            Text(text, Style.Subtitle).With(t => t.Wraps = false)
        );

    /// <summary>Plays animation presets by name, one of them with a prop in the hand.</summary>
    private static void ShowAnimationPresets(Vector3 position)
    {
        var sailor = AnimalModel.Of(AnimalCatalog.Sailor).Build();
        sailor.Transform.Position = position;
        sailor.Transform.LocalRotation = Angles.Yaw(195);
        // The type is the key that PlayAnimation receives below, while sequenceName picks the
        // animator state.
        var chop = new AnimationPreset.AnimationData
        {
            type = "chop",
            sequenceName = AnimalStates.Chop,
            clipLength = 1.7f,
        };
        chop.equipItems.Add(new() { bone = PartNames.GripRight, propTemplate = Tools.Of("Axe", Tools.Axe) });
        chop.Initialize(sailor.Get<Animator>()!);
        chop.OnCancel();
        var cheer = new AnimationPreset.AnimationData
        {
            type = "cheer",
            sequenceName = AnimalStates.Victory,
            clipLength = 1.8f,
        };
        var player = sailor.Add<GenericAnimation>(g =>
        {
            g.animator = sailor.Get<Animator>()!;
            g.preset = new AnimationPreset { animations = [chop, cheer] };
        });
        // Each animation is played with a callback that starts the other one, so chop leads to
        // cheer, cheer to chop, and so on without end. Both names must match the type values
        // above.
        void Next(string type) => player.PlayAnimation(type, () => Next(type == "chop" ? "cheer" : "chop"), null);
        Next("chop");
        AddTitle("Animations by name", position + new Vector3(0, 2.9f, 0));
    }

    private static void ShowPath()
    {
        var path = new SceneObject("Path").Add<SimpleVectorPath>();
        // The last point repeats the first, which closes the route. Without it the fish would jump
        // back at the end of each lap.
        foreach (var (x, z) in new[] { (-3.9f, -3f), (-2.8f, -0.6f), (-1.2f, -3.4f), (-0.6f, -0.8f), (-3.9f, -3) })
        {
            // The points have no parent, so these local positions are also the world positions
            // that the line below reads.
            path.points.Add(new SceneObject("Point") { Transform = { LocalPosition = new Vector3(x, 0.1f, z) } }.Transform);
        }

        path.Object.Add<LineRenderer>(l => l.Width = 0.06f).SetPoints([.. path.points.Select(p => p.Position)]);
        Shape.CreateObject("Fish", ItemCatalog.Mesh(ResourceManager.Type.FISH)).Add<PathFollower>(r => r.Route = path);
        AddTitle("A path", new Vector3(-2.3f, 1.8f, -1.5f));
    }

    /// <summary>An entity that can be dragged with the pointer and saves its position.</summary>
    private static void ShowDraggable()
    {
        var melon = Shape.CreateObject("Melon", ItemCatalog.Mesh(ResourceManager.Type.WATERMELON));
        melon.Transform.LocalPosition = new Vector3(2.4f, 0, -2);
        melon.Transform.LocalScale = new Vector3(2);
        var saved = melon.Add<SavedPosition>(k => k.id = "melon");
        var dragger = melon.Add<SimpleRaycastDragger>(d =>
        {
            d.raycastMask = Layers.Mask("World");
            d.moveThisTransform = true;
        });
        dragger.onDragFinish.Add(saved.Save);
        AddTitle("Drag me", new Vector3(2.4f, 1.6f, -2));
    }

    private sealed class PathFollower : Component
    {
        public SimpleVectorPath Route { get; set; } = null!;

        protected override void OnFrame()
        {
            // The remainder turns running time into a distance along the route: with a length of
            // 12, time 7 gives 14 % 12 = 2. The route needs a length above zero, since a remainder
            // by zero is not a number.
            var (position, heading) = Route.GetPositionAndDirection((float)(Clock.Time * 2 % Route.totalLength));
            Transform.Position = position;
            // Fish models face -x.
            Transform.Rotation = Angles.LookRotation(heading, Vector3.UnitY) * Angles.Yaw(90);
        }
    }

    private sealed class SavedPosition : Entity
    {
        /// <summary>
        /// The world position is the entire saved state. DeserializeJSON reads the same Vector3
        /// back, so the two must change together.
        /// </summary>
        public override JsonNode SerializeJSON() => RecordJson.ToNode(Transform.Position)!;

        public override void DeserializeJSON(JsonNode node) => Transform.Position = RecordJson.FromNode<Vector3>(node);
    }
}
