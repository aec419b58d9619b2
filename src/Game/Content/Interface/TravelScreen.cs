/*
 * Builds the canvas that covers the game during travel: sky, sun and clouds, three layers of waves
 * with a boat among them, and a label for the destination. Build stacks these from back to front,
 * using Cloud and Sea for the repeated shapes, then raises the canvas by its sort order and gives
 * it the animator controller from TravelStates. The label starts empty, and a caller that takes it
 * as the out parameter sets its text.
 */
using Driftrow.Content.Motions;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Interface;

/// <summary>The full-screen transition with a boat on waves, shown while the player travels.</summary>
public static class TravelScreen
{
    private const int AboveScreens = 300;

    /// <summary>The number of wave crests in a row, enough for a maximised window on a 32:9 screen.</summary>
    private const int Crests = 64;

    private const float CrestSize = 190;
    /// <summary>
    /// Smaller than CrestSize, so that neighbouring crests overlap by 40 and leave no gap where
    /// they meet the water.
    /// </summary>
    private const float CrestStep = 150;

    private static readonly BoxLook sky = new() { Top = Color.Hex(0x7FDDF0), Bottom = Color.Hex(0xFFF0C9) };
    private static readonly BoxLook sun = new()
    {
        Top = Color.Hex(0xFFF6C9),
        Bottom = Color.Hex(0xFFD257),
        Radius = 300,
        ShadowColor = Color.Hex(0xFFE98A, 0.8f),
        ShadowBlur = 120,
    };
    private static readonly BoxLook cloud = new() { Fill = Color.White.WithAlpha(0.85f), Radius = 200 };

    public static Canvas Build() => Build(out _);

    /// <param name="text">The label for the destination.</param>
    public static Canvas Build(out Label text)
    {
        // The order of the children is the drawing order. The boat spans -65 to 365 in height and
        // the crests of Middle reach up to 95, so the boat has to come before Middle for the waves
        // to hide its lower part.
        var canvas = Make<Canvas>("Travel")
            .WithChildren(
                Stack(
                        Make<UiElement>("Sun").WithLook(sun).Sized(300, 300).At(Anchors.Center, 250, 560),
                        Stack(Cloud(-330, 640, size: 1), Cloud(120, 800, size: 0.7f), Cloud(420, 380, size: 0.85f))
                            .Named("Clouds")
                            .Filling(),
                        Sea("Far", 130, Color.Hex(0x4CCADB)),
                        Picture(Icons.Of("boat"), 430).Named("Boat").At(Anchors.Center, 0, 150),
                        Sea("Middle", 0, Color.Hex(0x2FB3CB)),
                        Sea("Near", -130, Color.Hex(0x2093AE)),
                        Text("", Style.Title, TextAlign.Center).At(Anchors.Center, 0, -420).Out(out text)
                    )
                    .WithLook(sky)
                    .CatchingPointer()
                    .Filling()
            );
        canvas.SortOrder = AboveScreens;
        canvas.Object.Add<Animator>(static a => a.Controller = TravelStates.Controller);
        return canvas;
    }

    /// <summary>
    /// The offsets scale with the sizes, so the puff keeps its place on the cloud: at size 0.7 the
    /// body is 210 wide and the puff is 98 wide, shifted by -14 and 25.2.
    /// </summary>
    private static UiElement Cloud(float x, float y, float size) =>
        Make<UiElement>("Cloud")
            .WithLook(cloud)
            .Sized(300 * size, 84 * size)
            .At(Anchors.Center, x, y)
            .WithChildren(Make<UiElement>("Puff").WithLook(cloud).Sized(140 * size, 140 * size).At(Anchors.Center, -20 * size, 36 * size));

    /// <summary>Builds one layer of waves: a row of round crests with water below them.</summary>
    private static UiElement Sea(string name, float height, Color water)
    {
        var look = new BoxLook { Fill = water, Radius = CrestSize };
        var sea = Make<UiElement>(name).At(Anchors.Center, 0, height);
        for (var i = 0; i < Crests; i++)
        {
            // Centres the row on the layer: the crests run from -32 * 150 = -4800 to 31 * 150 =
            // 4650.
            sea.Put(Make<UiElement>("Crest").WithLook(look).Sized(CrestSize, CrestSize))
                .At(Anchors.Center, (i - (Crests / 2)) * CrestStep, 0);
        }

        // The offset is half the height of 2000, which puts the top edge level with the centres of
        // the crests, so only their upper halves stand out. Change both numbers together.
        sea.Put(Make<UiElement>("Water").WithLook(look with { Radius = 0 }).Sized(Crests * CrestStep, 2000)).At(Anchors.Center, 0, -1000);
        return sea;
    }
}
