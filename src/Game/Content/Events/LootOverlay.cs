/*
 * Sets up the separate scene in which loot animals cross the screen, and the label that goes with
 * each of them. Build creates a root, a disabled camera and two flight paths, and stores them in
 * the LootAnimalManager. The Flyer template calls BuildRewardLabel, which adds a ScreenAnchor.
 * That component finds the camera through the manager, switches it on and off, and moves the label
 * along with the animal.
 */
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Events;

/// <summary>The area in which flying loot animals cross the screen. It is far above the world and has its own overlay camera.</summary>
internal static class LootOverlay
{
    /// <summary>Half the height of the camera's view, in world units.</summary>
    private const float HalfViewHeight = 7;

    private const int CameraDepth = 10;
    private const int LabelSortOrder = -5;

    private static readonly Vector3 origin = new(0, 700, 0);

    public static void Build(LootAnimalManager manager)
    {
        var root = new SceneObject("Loot Sky") { Transform = { LocalPosition = origin } };
        var cameraObject = new SceneObject("Camera", root.Transform) { Transform = { LocalPosition = new Vector3(0, 0, -20) } };
        manager.lootAnimalCanvas = root.Transform;
        manager.lootAnimalUICam = cameraObject.Add<Camera>(static c =>
        {
            c.IsOrthographic = true;
            c.OrthographicSize = HalfViewHeight;
            // The Flyer template puts its bird and the whole model on this same layer. A part left
            // on another layer would be missing from this camera's view.
            c.LayerMask = Layers.Mask("LootAnimalUI");
            c.IsOverlay = true;
            c.Depth = CameraDepth;
            // ScreenAnchor enables the camera when a reward label is created and disables it when
            // the label is destroyed.
            c.Enabled = false;
        });
        // Both paths need the camera, so it must be assigned first. They run 1.5 units below and
        // above the middle of a view that is 14 units high.
        manager.lootAnimalUIPath = BuildPath(root.Transform, manager.lootAnimalUICam, -1.5f);
        manager.lootAnimalUIOffersActivePath = BuildPath(root.Transform, manager.lootAnimalUICam, 1.5f);
    }

    /// <summary>Builds the reward label that is shown below a flying animal.</summary>
    public static Canvas BuildRewardLabel(Transform animal, out Label reward, out SceneObject doubleBadge, out SceneObject tripleBadge)
    {
        var canvas = Make<Canvas>("Offer");
        canvas.SortOrder = LabelSortOrder;
        canvas.Transform.SetParent(animal, keepWorld: false);
        canvas
            .Put(
                Row(
                        Text("", Effects.Signs.Money).With(static t => t.Wraps = false).Out(out reward),
                        Badge("x2").Out(out var two),
                        Badge("x3").Out(out var three)
                    )
                    .Spaced(12)
                    .Aligned(Justify.Center, Align.Center)
                    .At(Anchors.Center)
            )
            .Out(out var sign);
        doubleBadge = two.Object;
        tripleBadge = three.Object;
        // The anchor moves the row inside the canvas, not the canvas itself, to the screen point
        // 1.35 units below the animal.
        canvas.Object.Add<ScreenAnchor>(r =>
        {
            r.Sign = sign;
            r.Target = animal;
        });
        return canvas;
    }

    private static UiElement Badge(string text) =>
        Row(Text(text, Style.OnBadge with { Size = 44 }).With(static t => t.Wraps = false)).WithLook(Style.Badge).Padded((18, 2)).Hidden();

    /// <summary>Builds a flight path that spans the screen at any aspect ratio.</summary>
    private static SimpleVectorPath BuildPath(Transform root, Camera camera, float height)
    {
        var path = new SceneObject("Path", root) { Transform = { LocalPosition = new Vector3(0, height, 0) } };
        return path.Add<SimpleVectorPath>(p =>
        {
            // Creates nine points without positions of their own. They must exist before
            // FitPathToScreen is added, which receives the path and the camera.
            for (var i = 0; i <= 8; i++)
                p.points.Add(new SceneObject("Point", path.Transform).Transform);
            path.Add<FitPathToScreen>(s =>
            {
                s.Path = p;
                s.Camera = camera;
            });
        });
    }
}
