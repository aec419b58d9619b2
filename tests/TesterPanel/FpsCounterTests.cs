/*
 * Tests the frame rate counter at two levels. The first tests feed frame times straight into a
 * FrameTimeBuffer through Draw and inspect the pixels and text of the graph, where -1 stands for a
 * marker and not a frame. The later ones run the whole panel, advancing the manual time and
 * ticking the host to produce frames of known length. They check when sampling begins, where the
 * graph stands and that clicks pass through it.
 */
using Driftrow.Engine.Headless;

namespace Driftrow.Tests.TesterPanel;

public sealed class FpsCounterTests
{
    [Theory]
    [InlineData(1f / 60, 6)]
    [InlineData(1f / 90, 3)]
    [InlineData(0.005f, 1)]
    [InlineData(0.003f, 0)]
    [InlineData(0.2f, 40)]
    public void A_frame_is_a_bar_that_stands_on_the_bottom(float seconds, int rows)
    {
        using var app = new HeadlessApp();
        var settings = new FPSCounterSettings();
        var graph = Draw(app, settings, seconds);
        // The texture is 240 pixels wide, so row * 240 walks down its first column, where a lone
        // sample is drawn. For 1/60 second the bar has six pixels, rows 34 to 39, and 0.2 seconds
        // fill the full height of 40.
        var plotted = Enumerable.Range(0, 40).Where(row => graph.texture.Pixels[row * 240] == settings.plotColor.ToPixel(0.6f));
        Assert.Equal(Enumerable.Range(40 - rows, rows), plotted);
    }

    [Fact]
    public void The_text_names_the_extremes_and_a_marker_is_no_frame_and_leaves()
    {
        using var app = new HeadlessApp();
        var settings = new FPSCounterSettings();
        var marker = settings.markerColor.ToPixel(0.6f);
        var graph = Draw(app, settings, 1f / 60, 0.2f);
        Assert.Equal(["Low: 200ms/5 FPS High: 17ms/60 FPS", "Current average  5 FPS last time 200ms "], graph.stats);
        // Counted as a frame time, the marker would put a minus sign into the text.
        Assert.DoesNotContain("-", Draw(app, settings, 0.2f, -1).stats[1], StringComparison.Ordinal);
        // 241 samples for 240 columns push out the oldest, so the marker moves to the first
        // column; pixel 240 is that column's second row. In the next check the marker itself is
        // the oldest and has to be gone.
        Assert.Equal(marker, Draw(app, settings, [0.02f, -1, .. Enumerable.Repeat(0.02f, 239)]).texture.Pixels[240]);
        Assert.DoesNotContain(marker, Draw(app, settings, [-1, .. Enumerable.Repeat(0.02f, 240)]).texture.Pixels);
    }

    [Theory]
    [InlineData(15, 40)]
    [InlineData(0, 0)]
    public void Tiny_sizes_still_draw(int sampleCount, int height)
    {
        using var app = new HeadlessApp();
        var graph = Draw(app, new FPSCounterSettings { sampleCount = sampleCount, textureHeight = height }, -1, 0.2f);
        // A size of zero is raised to a texture of one pixel, while 15 by 40 stays as it is, with
        // 600.
        Assert.Equal(Math.Max(1, sampleCount * height), graph.texture.Pixels.Length);
    }

    [Fact]
    public void Without_background_capture_sampling_begins_when_the_panel_is_first_shown()
    {
        using var panel = new PanelApp { Settings = "\"fpsCounterSettings\":{\"captureInTheBackground\":false}" }.Start();
        var samples = Core.GetService<FpsCounterService>()!.samples;
        DrawFrame();
        Assert.Equal(0, samples.totalSamples);
        // One show is enough: frames go on being sampled after the panel is hidden again.
        panel.Open().Service.Hide();
        DrawFrame();
        Assert.NotEqual(0, samples.totalSamples);

        void DrawFrame()
        {
            // The time has to move before the tick, so that the frame has a length to be sampled.
            panel.App.Time.Advance(0.1);
            panel.App.Host.Tick();
        }
    }

    [Fact]
    public void The_graph_shows_drawn_frames_keeps_its_place_in_any_window_and_catches_no_click()
    {
        using var panel = new PanelApp().Start().Open("FPS Counter", "Show Fps Counter", "Positioning", "Position on top");
        var slider = panel.Find<Slider>("Target Frame Rate");
        // The limit is a whole number, and 37.6 is cut to 37 and not rounded up; slider label and
        // status must agree with it.
        slider.Value = 37.6f;
        Assert.Equal((37, "37", "Set target frame rate = 37 "), (FrameRate.Limit, slider.ValueLabel!.Text, panel.Status));

        var counter = Core.GetService<FpsCounterService>()!;
        var start = Clock.Time;
        // Frames from opening the panel would spoil the extremes. After the reset, the ten frames
        // of 100 ms are the source of both Low and High, and together they make one second of game
        // time.
        counter.Reset();
        for (var frame = 0; frame < 10; frame++)
        {
            panel.App.Time.Advance(0.1);
            panel.App.Host.Tick();
        }

        Assert.Contains("Low: 100ms/10 FPS High: 100ms/10 FPS", panel.Text, StringComparison.Ordinal);
        Assert.Equal(1, Clock.Time - start, 0.04);

        // The graph keeps its distance from the top in the resized window. "Close" is clicked
        // while the graph is on screen, so it must not swallow the click.
        panel.App.Window.Size = new Vector2(400, 500);
        panel.App.Step();
        panel.App.ClickOn("Close");
        Assert.False(panel.Service.IsVisible);
        var picture = Scenes.FindFirst<RawImage>()!;
        Assert.True(Vector2.Distance(new Vector2(201, 500 - 32.5f), picture.ScreenPosition) < 0.1f, $"{picture.ScreenPosition}");
        panel.Open();
        Assert.Equal(37, panel.Find<Slider>("Target Frame Rate").Value);
        panel.Click("Hide Fps Counter");
        Assert.False(picture.IsAlive());
    }

    /// <summary>
    /// Builds a graph from the given samples, oldest first. The samples go in before the graph is
    /// made, and the redraw is called by hand, so texture and text cover them all when it returns.
    /// </summary>
    private static FpsGraphDisplayer Draw(HeadlessApp app, FPSCounterSettings settings, params float[] samples)
    {
        var buffer = new FrameTimeBuffer(settings.sampleCount);
        Array.ForEach(samples, buffer.Add);
        var graph = new FpsGraphDisplayer(settings, buffer);
        app.Run(0.2);
        graph.RedrawTexture();
        return graph;
    }
}
