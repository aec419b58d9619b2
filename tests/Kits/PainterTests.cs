/*
 * Loads the painter scene in a headless app and checks paint ids, brush strokes, painted
 * rectangles and the progress bars. The id test runs on a null graphics device, while the painting
 * test needs a real window and is skipped where there is no display. Paint is read in two ways
 * that must agree: single mask pixels through IsPainted and the painted share through Counted.
 */
using Driftrow.Engine.Desktop;
using Driftrow.Engine.Desktop.Window;
using Driftrow.Engine.Graphics;

namespace Driftrow.Tests.Kits;

public sealed class PainterTests
{
    [Fact]
    public void Paint_ids_are_the_lowest_free_multiples_of_five()
    {
        using var app = Open(null);
        var all = PaintableObject.objects.ToList();
        all[1].Enabled = false;
        all[0].Enabled = false;
        all[1].Enabled = true;
        all[0].Enabled = true;
        // Object 1 is enabled first and takes the lowest free id, 5; object 0 then gets 10, and
        // object 2 has kept 15.
        Assert.Equal([10, 5, 15], all.Select(paintable => paintable.GetID()));
    }

    /// <summary>One test for everything on the GPU, since a process gets one window on one thread.</summary>
    [DisplayFact]
    public void The_brush_and_the_rectangle_paint_where_they_point_and_the_bar_counts_it()
    {
        using var window = new DesktopWindow("Painter test", size: (540, 960));
        var graphics = new DesktopGraphicsDevice { DrawsOnlyScreenshots = true };
        using var app = Open(graphics);
        var painting = PaintableObject.objects[0];
        var mosaic = PaintableObject.objects[1];
        var medal = PaintableObject.objects[2];

        // Near the upper left corner of one object, before and after a resize.
        foreach (var size in new[] { new Vector2(540, 960), new Vector2(640, 360) })
        {
            app.Window.Size = size;
            app.Step(2);
            mosaic.Clear();
            // The face runs from -1.4 to 1.4, so x = -0.7 gives u = 0.7 / 2.8 = 0.25. V runs
            // against z, so z = 0.7 gives v = 0.25 too.
            app.ClickOn(mosaic.Transform.TransformPoint(new Vector3(-0.7f, 0, 0.7f)));
            Assert.Equal(
                (true, false, false),
                (IsPainted(mosaic, 0.25f, 0.25f), IsPainted(mosaic, 0.25f, 0.75f), IsPainted(mosaic, 0.75f, 0.25f))
            );
            Assert.InRange(Counted(mosaic), 0.06f, 0.3f);
            Assert.Equal((0, 0), (Counted(painting), Counted(medal)));
        }

        // A rectangle higher than wide: the right half.
        var face = painting.Transform;
        // Centred at x = 0.7 and 1.4 wide, it covers x from 0 to 1.4 over the full height of 2.8,
        // hence a count near 0.5.
        TexturePainterQuad.PaintQuad(
            painting,
            64,
            face.TransformPoint(new Vector3(0.7f, 0, 0)),
            face.Up,
            face.Forward,
            new Vector2(1.4f, 2.8f)
        );
        Assert.Equal((true, false), (IsPainted(painting, 0.75f, 0.05f), IsPainted(painting, 0.25f, 0.5f)));
        Assert.InRange(Counted(painting), 0.48f, 0.52f);

        RinseAll(app);
        graphics.DrawsOnlyScreenshots = false;
        graphics.Draw(1);
    }

    private static void RinseAll(HeadlessApp app)
    {
        var bars = Scenes.FindAll<UIPixelProgressBar>();
        var completions = 0;
        bars.ForEach(bar => bar.onComplete.Add(() => completions++));
        for (var press = 0; press < 9; press++)
        {
            app.ClickOn("Rinse");
            app.Run(0.4);
        }

        app.Run(1);
        Assert.Equal(3, completions);

        app.ClickOn("Start over");
        Assert.All(bars, bar => Assert.Equal((0, 0, false), (bar.counter.Count(), bar.slider.Value, bar.completed)));
    }

    private static HeadlessApp Open(IGraphicsDevice? graphics)
    {
        var app = new HeadlessApp(platform: new HostPlatform { Graphics = graphics ?? new NullGraphicsDevice() });
        KitCatalog.Register();
        Scenes.Load(KitCatalog.Painter);
        app.Step(4);
        return app;
    }

    private static float Counted(PaintableObject paintable) => paintable.Get<PixelCounter>()!.CountDt();

    private static bool IsPainted(PaintableObject paintable, float u, float v)
    {
        var mask = paintable.GetPaintMask();
        // Rows follow each other in the array: in a 4 by 4 mask, u = 0.25 and v = 0.75 give 3 * 4
        // + 1 = 13. Both must stay below 1, or the index runs into the next row or past the end.
        return Color.FromPacked(mask.Pixels[((int)(v * mask.Height) * mask.Width) + (int)(u * mask.Width)]).A > 0.9f;
    }

    private sealed class DisplayFactAttribute : FactAttribute
    {
        /// <summary>
        /// A null Skip lets the test run. The display is asked only on Linux, because &amp;&amp;
        /// stops at the first false.
        /// </summary>
        public DisplayFactAttribute() =>
            Skip = OperatingSystem.IsLinux() && Display.IsAvailable() ? null : "Needs an X display; a virtual one will do.";
    }
}
