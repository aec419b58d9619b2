/*
 * Gives the kits' demo scenes a common environment, raft, props, animals and screen layout. A
 * scene calls BuildEnvironment first, which creates the sea, the camera and the managers that
 * Celebrate later reaches through static calls. Raft returns a transform that can serve as the
 * parent for Prop and Animal, whose positions are then relative to the deck. Heading, ButtonRow
 * and Dialog return elements that the scene puts on its own canvas.
 */
using Driftrow.Content.Effects;
using Driftrow.Content.MiniGames;
using Driftrow.Content.Models;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Raft;
using Driftrow.Content.Scenes;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Kits;

/// <summary>Building blocks shared by the demo scenes of all kits.</summary>
internal static class KitScene
{
    /// <summary>Builds the sea, the sound and effect managers, and the main camera.</summary>
    public static Camera BuildEnvironment(Vector3 cameraPosition, Vector3 lookAt)
    {
        Managers.EnsureSoundManager();
        Sea.Water();
        new SceneObject("Effects").Add<FXManager>(EffectTable.Fill);
        var camera = new SceneObject("Camera") { Transform = { Position = cameraPosition } };
        camera.Transform.LookAt(lookAt);
        return camera.Add<Camera>(static c => c.IsMain = true);
    }

    /// <summary>Builds a raft centred on the origin, with logs along its edges.</summary>
    public static Transform Raft(int columns, int rows, Transform? parent = null, Action<MeshBuilder>? tile = null)
    {
        // X is the width and Y is the depth, which becomes z in the mesh below.
        var size = new Vector2(columns, rows) * Tiles.Pitch;
        var raft = Shape.CreateObject(
            "Raft",
            Shape.Of(mesh =>
            {
                for (var i = 0; i < columns * rows; i++)
                {
                    // Moves the origin to the centre of tile i, counted row by row, so a tile
                    // recipe has to draw around its own origin. With 2 columns and 1 row, the
                    // tiles lie at x = -0.5 and 0.5 pitches and z = 0.
                    using var placed = mesh.At(
                        ((i % columns) + 0.5f) * Tiles.Pitch - (size.X / 2),
                        0,
                        ((i / columns) + 0.5f) * Tiles.Pitch - (size.Y / 2)
                    );
                    (tile ?? Tiles.Planks)(mesh);
                }

                for (var side = 0; side < 4; side++)
                {
                    // Each side is drawn as if it were the front one and then turned by 90 degrees
                    // more than the last. On odd sides width and depth swap roles, so that the log
                    // has the right length and distance on a raft that is not square.
                    var (along, across) = side % 2 == 0 ? (size.X, size.Y) : (size.Y, size.X);
                    using var turned = mesh.At(0, 0, 0, side * 90);
                    using (mesh.At(0, -0.04f, (across / 2) + 0.05f))
                        TileEdges.Log(mesh, along);
                    // One corner per side is enough, as the four turns bring it to all four
                    // corners. The log's offset has already ended here, so the post stands at deck
                    // level.
                    Post(mesh, along / 2, across / 2);
                }
            }),
            parent
        );
        raft.Add<Floater>(f =>
        {
            // Reaches 0.25 beyond the tiles on each side, because the logs and posts stick out.
            f.Size = size + new Vector2(0.5f);
            f.CornerRadius = 0.3f;
        });
        return raft.Transform;
    }

    public static void Post(MeshBuilder mesh, float x, float z)
    {
        // The post runs from 0.9 below the deck to 0.4 above it.
        mesh.Frustum(new Vector3(x, -0.9f, z), bottomRadius: 0.2f, topRadius: 0.17f, height: 1.3f, Palette.Post, sides: 7, Palette.CutWood);
        // The rope's radius has to stay larger than the post's at this height, or the rope would
        // vanish inside the post.
        mesh.Frustum(new Vector3(x, 0.12f, z), bottomRadius: 0.215f, topRadius: 0.215f, height: 0.13f, Palette.Rope, sides: 7);
    }

    /// <summary>Places a model on the deck.</summary>
    public static SceneObject Prop(Action<MeshBuilder> recipe, Transform? parent, float x, float z, float yaw = 0) =>
        Props.Model("Prop", recipe, parent, new Vector3(x, 0, z), new Vector3(0, yaw, 0));

    public static Animator Animal(AnimalLook look, Transform? parent, Vector3 position, float yaw = 190)
    {
        var animal = AnimalModel.Of(look).Build(parent);
        animal.Transform.LocalPosition = position;
        animal.Transform.LocalRotation = Angles.Yaw(yaw);
        // The animator must sit on the model's root object, since only that object is searched.
        return animal.Get<Animator>()!;
    }

    /// <summary>The scene's name and an instruction, at the top of the screen.</summary>
    public static UiElement Heading(string title, string hint, params ReadOnlySpan<UiElement?> below) =>
        Column(Text(title, Style.Title, TextAlign.Center), Text(hint, Style.Subtitle with { Size = 44 }, TextAlign.Center).Named("Hint"))
            .WithChildren(below)
            .Wide(1000)
            .Spaced(10)
            .Aligned(Justify.Start, Align.Center)
            .At(Anchors.Top, 0, -44);

    public static UiElement ButtonRow(params ReadOnlySpan<UiElement?> buttons) => Row(buttons).Spaced(Style.Gap).At(Anchors.Bottom, 0, 70);

    /// <summary>Builds a hidden panel at the bottom of the screen that pops in when it is activated.</summary>
    public static Panel Dialog(string title, params ReadOnlySpan<UiElement?> children) =>
        Widget.RibbonPanel(title, children).Wide(720).At(Anchors.Bottom, 0, 110).With(static panel => panel.Object.Add<PopIn>()).Hidden();

    public static void Celebrate(Vector3 position)
    {
        FXManager.MakeConfetti(position);
        SoundManager.PlayClip("win");
    }
}
