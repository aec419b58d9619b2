/*
 * Assembles the painter demo: environment and painting camera, a raft with props, three dirty
 * objects and the screen with its buttons and brush cursor. One painter configuration is passed to
 * the camera and to each dirty object. The cleaning game has to exist before the canvas, because
 * the buttons are bound to its Rinse and Restart methods.
 */
using Driftrow.Content.Models;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Props;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Kits.Painter;

/// <summary>The painter kit's demo: three dirty objects to scrub clean, one for each of the painter's shaders.</summary>
internal static class PainterScene
{
    /// <summary>
    /// The low alpha leaves the surface visible under the cursor.
    /// </summary>
    private static readonly BoxLook brush = new()
    {
        Fill = Color.White.WithAlpha(0.2f),
        Radius = 1000,
        BorderWidth = 7,
    };

    public static void Build()
    {
        // Created once and shared, since each call of Configuration loads the shaders and makes
        // new materials.
        var config = PainterSetup.Configuration();
        KitScene.BuildEnvironment(new Vector3(0, 13, -8), Vector3.Zero).Object.Add<TexturePainterCamera>(camera => camera.config = config);

        var raft = KitScene.Raft(columns: 2, rows: 3);
        KitScene.Animal(AnimalCatalog.Sailor, raft, new Vector3(2.6f, 0, 4.6f), yaw: 235).Play(AnimalStates.Wave);
        KitScene.Prop(static m => Boxes.Barrel(m), raft, x: 3, z: -4.9f);
        KitScene.Prop(Leisure.LifeRing, raft, x: 2.8f, z: -3.1f);

        var game = raft.Object.Add<CleaningGame>(component =>
        {
            component.Raft = raft;
            component.Items = Items(config);
        });
        Make<Canvas>("Screen")
            .WithChildren(
                KitScene.Heading("Sunken Treasures", "Hold and scrub them clean!"),
                KitScene.ButtonRow(
                    Widget.TextButton("Rinse", Style.Blue, game.Rinse),
                    Widget.TextButton("Start over", Style.Yellow, game.Restart)
                ),
                Make<UiElement>("Cursor").WithLook(brush).With(static cursor => cursor.Object.Add<UITexturePainterCursor>())
            );
    }

    /// <summary>
    /// Each callback fills the reveal maps of its face, one map more from item to item: colour,
    /// then normals, then metal. This exercises the three reveal shaders of PainterSetup in turn.
    /// </summary>
    private static DirtyObject[] Items(TexturePainterConfiguration config) =>
        [
            DirtyObject.Build(
                "Painting",
                config,
                isRound: false,
                Palette.Coral,
                static face => face.revealTexture = DirtyObjectTextures.Painting()
            ),
            DirtyObject.Build(
                "Mosaic",
                config,
                isRound: false,
                Palette.Cream,
                static face =>
                {
                    face.revealTexture = DirtyObjectTextures.Mosaic();
                    // The flag and its map belong together: set both when a surface gains a normal
                    // map.
                    face.useNormalMap = true;
                    face.revealNormalMap = DirtyObjectTextures.MosaicNormals();
                }
            ),
            DirtyObject.Build(
                "Medal",
                config,
                isRound: true,
                Palette.StoneDark,
                static face =>
                {
                    // These textures draw the rim out to a distance of 0.5 from the centre, which
                    // suits the round shape chosen with isRound.
                    face.revealTexture = DirtyObjectTextures.Medal();
                    face.useNormalMap = true;
                    face.revealNormalMap = DirtyObjectTextures.MedalNormals();
                    // The reveal shader with METALLIC also defines NORMALS, so a metallic surface
                    // here sets its normal map too.
                    face.useMetallicMap = true;
                    face.revealMetallicMap = DirtyObjectTextures.MedalMetal();
                }
            ),
        ];
}
