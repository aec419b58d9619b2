/*
 * Builds a dirty board on a crate and tracks how much of it has been cleaned. Build creates the
 * paintable face, gives its PixelCounter to a progress bar and returns the finished component, so
 * Face and Bar are set once it returns. Painting raises the count; when the bar completes, Finish
 * paints the rest and shows the tick. Rinse paints one band at a time, and Soil returns the board
 * to its dirty state.
 */
using Driftrow.Content.MiniGames;
using Driftrow.Content.Models;
using Driftrow.Content.Models.Props;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Kits.Painter;

/// <summary>A dirty board that leans on a crate, with its progress bar in front of it.</summary>
internal sealed class Salvage : Component
{
    private const float Size = 2.8f;
    private const int Bands = 3;

    /// <summary>
    /// The counts at which the bar is full: slightly below complete, so that the player need not find the last speck. A disc covers only 79
    /// % of its mask.
    /// </summary>
    private const int FullSquare = 245,
        FullDisc = 194;

    private SceneObject check = null!;
    /// <summary>
    /// Counts the calls of Rinse since the last Soil; its remainder by Bands selects the band.
    /// </summary>
    private int rinsed;

    public PaintableObject Face { get; private set; } = null!;

    public UIPixelProgressBar Bar { get; private set; } = null!;

    /// <param name="setup">Sets the reveal textures of the paintable surface.</param>
    public static Salvage Build(string name, TexturePainterConfiguration config, bool isRound, Color frame, Action<PaintableObject> setup)
    {
        var salvage = KitScene.Prop(static m => Boxes.Crate(m, 1), null, 0, 0).Add<Salvage>();
        var board = Shape
            .Show("Frame", Shape.Of(mesh => Board(mesh, isRound, Size + 0.36f, -0.2f, 0.18f, frame)), salvage.Transform)
            .Transform;
        board.LocalPosition = new Vector3(0, 1.05f, -0.65f);
        board.LocalAngles = new Vector3(-30, 0, 0);

        var face = Shape.Show(
            name,
            Shape.Of(mesh =>
            {
                // Maps the face, from -1.4 to 1.4 on both axes, to 0 to 1. Z is negated because
                // texture rows run downwards: the upper edge, Z = 1.4, becomes 0.
                mesh.TextureMapping = static point => new Vector2(0.5f + (point.X / Size), 0.5f - (point.Z / Size));
                Board(mesh, isRound, Size, -0.02f, 0.03f, Color.White);
            }),
            board
        );
        // The setup callback must run before the next line, which reads the reveal texture it
        // sets.
        salvage.Face = face.Add<PaintableObject>(paintable => paintable.With(setup).config = config);
        // The seed is the length of the name, so names of equal length share a seed.
        face.Get<MeshRenderer>()!.Material.Texture = SalvageTextures.Dirty(salvage.Face.revealTexture, seed: name.Length);
        salvage.AddBar(face.Add<PixelCounter>(counter => counter.config = config), isRound ? FullDisc : FullSquare);
        return salvage;
    }

    /// <summary>Cleans the next horizontal band of the surface, from the top down.</summary>
    public void Rinse()
    {
        var face = Face.Transform;
        // The band centres lie at Z = 0.93, 0 and -0.93, each band being 0.93 high. A fourth call
        // starts again at the top.
        var centre = face.TransformPoint(new Vector3(0, 0, Size * (0.5f - (((rinsed++ % Bands) + 0.5f) / Bands))));
        TexturePainterQuad.PaintQuad(Face, 128, centre, face.Up, face.Forward, new Vector2(Size, Size / Bands));
        Suds.Splash(centre);
    }

    /// <summary>
    /// Clears the paint, hides the tick and makes the next Rinse begin with the top band.
    /// </summary>
    public void Soil()
    {
        Face.Clear();
        check.SetActive(false);
        rinsed = 0;

        // Enabling resets the bar.
        Bar.Enabled = false;
        Bar.Enabled = true;
    }

    /// <summary>
    /// For a disc, size is the diameter, so the same size and texture mapping fit both shapes.
    /// </summary>
    private static void Board(MeshBuilder mesh, bool isRound, float size, float bottom, float thickness, Color color)
    {
        if (isRound)
            mesh.Frustum(new Vector3(0, bottom, 0), size / 2, size / 2, thickness, color, 40);
        else
            mesh.Box(new Vector3(0, bottom, 0), new Vector3(size, thickness, size), color, thickness / 3);
    }

    private void AddBar(PixelCounter counter, int full)
    {
        // Starts hidden; its PopIn plays when Finish activates it.
        var mark = Stack(Picture(Icons.Of("check"), 44)).WithLook(Style.SwitchOn).Sized(72, 72).At(Anchors.Right, 30, 0).Hidden();
        mark.Object.Add<PopIn>();
        check = mark.Object;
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

    /// <summary>
    /// The bar completes before the last pixel is clean, so one quad as large as the face removes
    /// the remaining dirt.
    /// </summary>
    private void Finish()
    {
        var face = Face.Transform;
        TexturePainterQuad.PaintQuad(Face, 128, face.Position, face.Up, face.Forward, new Vector2(Size));
        check.SetActive(true);
        KitScene.Celebrate(face.Position);
    }
}
