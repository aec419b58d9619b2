/*
 * Makes one object to clean: a crate, a tilted board with a paintable face, and a sign with a
 * progress bar. Painting reveals the clean texture, a PixelCounter counts the painted part, and
 * the bar compares that count with a full count for the board's shape. When the bar completes,
 * Finish cleans the rest and shows the check mark. CleaningGame positions the objects and calls
 * Rinse and MakeDirty for its buttons.
 */
using Driftrow.Content.MiniGames;
using Driftrow.Content.Models;
using Driftrow.Content.Models.Props;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Kits.Painter;

/// <summary>A dirty board that leans on a crate, with its progress bar in front of it.</summary>
internal sealed class DirtyObject : Component
{
    private const float Size = 2.8f;
    private const int Bands = 3;

    /// <summary>
    /// The counts at which the bar is full: slightly below complete, so that the player need not find the last speck. A disc covers only 79
    /// % of its mask.
    /// </summary>
    private const int FullCountSquare = 245,
        FullCountDisc = 194;

    private SceneObject checkMark = null!;
    /// <summary>
    /// Counts rinses since the board was last made dirty; the remainder by Bands selects the band.
    /// </summary>
    private int rinsedBands;

    public PaintableObject Face { get; private set; } = null!;

    public UIPixelProgressBar Bar { get; private set; } = null!;

    /// <param name="setup">Sets the reveal textures of the paintable surface.</param>
    public static DirtyObject Build(
        string name,
        TexturePainterConfiguration config,
        bool isRound,
        Color frame,
        Action<PaintableObject> setup
    )
    {
        var item = KitScene.Prop(static m => Boxes.Crate(m, 1), null, x: 0, z: 0).Add<DirtyObject>();
        // The frame's top lies at -0.2 + 0.18 = -0.02, exactly where the underside of the face
        // begins. It is 0.36 wider than the face, which leaves a rim of 0.18 on each side.
        var board = Shape
            .CreateObject(
                "Frame",
                Shape.Of(mesh => Board(mesh, isRound, Size + 0.36f, bottom: -0.2f, thickness: 0.18f, frame)),
                item.Transform
            )
            .Transform;
        board.LocalPosition = new Vector3(0, 1.05f, -0.65f);
        board.LocalAngles = new Vector3(-30, 0, 0);

        var face = Shape.CreateObject(
            name,
            Shape.Of(mesh =>
            {
                // Maps the face onto the whole texture: x from -1.4 to 1.4 becomes 0 to 1, and z
                // runs the other way, so the upper edge at z = 1.4 gets 0.
                mesh.TextureMapping = static point => new Vector2(0.5f + (point.X / Size), 0.5f - (point.Z / Size));
                Board(mesh, isRound, Size, bottom: -0.02f, thickness: 0.03f, Color.White);
            }),
            board
        );
        // The setup has to run before the next statement, which reads the reveal texture that it
        // sets.
        item.Face = face.Add<PaintableObject>(paintable => paintable.With(setup).config = config);
        face.Get<MeshRenderer>()!.Material.Texture = DirtyObjectTextures.Dirty(item.Face.revealTexture, seed: name.Length);
        // The counter gets the same configuration as the paintable face, so that both work with
        // the same settings.
        item.AddBar(face.Add<PixelCounter>(counter => counter.config = config), isRound ? FullCountDisc : FullCountSquare);
        return item;
    }

    /// <summary>Cleans the next horizontal band of the surface, from the top down.</summary>
    public void Rinse()
    {
        var face = Face.Transform;
        // The three bands have their centres at z = 0.93, 0 and -0.93, and each is 2.8 / 3 = 0.93
        // high, so together they cover the face. A fourth rinse starts at the top again.
        var centre = face.TransformPoint(new Vector3(0, 0, Size * (0.5f - (((rinsedBands++ % Bands) + 0.5f) / Bands))));
        TexturePainterQuad.PaintQuad(Face, resolution: 128, centre, face.Up, face.Forward, new Vector2(Size, Size / Bands));
        SoapBubbles.Splash(centre);
    }

    public void MakeDirty()
    {
        // The paint is cleared before the bar restarts, so that the bar does not start from the
        // old strokes.
        Face.Clear();
        checkMark.SetActive(false);
        rinsedBands = 0;

        // Enabling resets the bar.
        Bar.Enabled = false;
        Bar.Enabled = true;
    }

    private static void Board(MeshBuilder mesh, bool isRound, float size, float bottom, float thickness, Color color)
    {
        if (isRound)
            mesh.Frustum(new Vector3(0, bottom, 0), size / 2, size / 2, thickness, color, 40);
        else
            mesh.Box(new Vector3(0, bottom, 0), new Vector3(size, thickness, size), color, thickness / 3);
    }

    private void AddBar(PixelCounter counter, int full)
    {
        var mark = Stack(Picture(Icons.Of("check"), 44)).WithLook(Style.SwitchOn).Sized(72, 72).At(Anchors.Right, 30, 0).Hidden();
        mark.Object.Add<PopIn>();
        checkMark = mark.Object;
        // The sign hangs on the crate and not on the tilted board, so it keeps its place in front
        // when the board's angle changes.
        Widget.Sign(
            Transform,
            new Vector3(0, 0.1f, -2.35f),
            Row(Make<ProgressBar>("Bar").Wide(230).Out(out var slider), mark).WithLook(Style.Pill).Padded(14),
            isOverlay: false
        );

        Bar = Object.Add<UIPixelProgressBar>(bar =>
        {
            bar.slider = slider;
            bar.counter = counter;
            bar.maxPixels = full;
        });
        Bar.onComplete.AddPersistent(Finish);
    }

    private void Finish()
    {
        var face = Face.Transform;
        // The bar completes before every speck is gone, so one quad over the whole face cleans
        // what is left.
        TexturePainterQuad.PaintQuad(Face, resolution: 128, face.Position, face.Up, face.Forward, new Vector2(Size));
        checkMark.SetActive(true);
        KitScene.Celebrate(face.Position);
    }
}
