/*
 * Plays embedded squares into a texture and reads from the recorded events, the tracked
 * impressions and the store calls what a video's end or a click leads to. The private Show starts
 * recording before it shows, so the first "shown" is in the list. How long the app runs after that
 * is part of the expectation.
 */
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Video;
using Norvella.CrossPromo;

namespace Driftrow.Tests.Promo.Views;

public sealed class EmbeddedSquareTests
{
    /// <summary>
    /// Chaining wins over looping: with both on, the first video's end brings a second "shown" and,
    /// if enabled, a second impression. Looping alone adds no event or impression, and with neither
    /// the square hides and its VideoPlayer is gone.
    /// </summary>
    [Theory]
    [InlineData(true, true, true, "shown shown", 2)]
    [InlineData(true, true, false, "shown shown", 0)]
    [InlineData(false, true, true, "shown", 1)]
    [InlineData(false, false, true, "shown hidden", 1)]
    public void The_switches_decide_what_follows_a_video(bool chains, bool loops, bool impresses, string expected, int impressions)
    {
        using var app = new PromoApp();
        var square = app.Take<EmbeddedSquare>();
        square.AutoDisplayNextCreation = chains;
        square.LoopCreationInManualMode = loops;
        square.AutoExecuteImpression = impresses;
        var events = Show(square);
        app.App.Run(6);
        Assert.Equal((expected, impressions), (string.Join(' ', events), app.ImpressionsOf("embedded").Count()));
        Assert.Equal(events.Contains("hidden"), Scenes.FindFirst<VideoPlayer>() == null);
    }

    [Theory]
    [InlineData("DoNothing", false, "shown clicked")]
    [InlineData("ShowNextVideo", false, "shown clicked shown")]
    [InlineData("ShowNextVideo", true, "shown clicked hidden")]
    [InlineData("Hide", false, "shown clicked hidden")]
    public void A_click_does_what_is_configured(string behaviour, bool isHiddenMeanwhile, string expected)
    {
        var value = (int)Enum.Parse<EmbeddedSquareBehaviourOnClick>(behaviour);
        using var app = new PromoApp(app =>
            app.Configure($"{{'CrossPromo': {{'embeddedSquareConfiguration': {{'behaviourOnClick': {value}}}}}}}")
        );
        var square = app.Take<EmbeddedSquare>();
        var events = Show(square);
        square.Click();
        // A second click straight after the first adds neither a "clicked" nor a store call. With
        // Hide it is left out, since the first click has already hidden the square.
        if (behaviour != "Hide")
            square.Click();
        if (isHiddenMeanwhile)
            square.Hide();
        app.App.Run(1);
        Assert.Equal(expected, string.Join(' ', events));
        Assert.Single(app.StoreCalls);
    }

    [Fact]
    public void While_a_slow_tracker_delays_the_store_the_next_video_can_be_clicked()
    {
        using var app = new PromoApp();
        var square = app.Take<EmbeddedSquare>();
        Show(square);
        // Set after the square is shown, so loading is not slowed. The one store call must come
        // within the 5 seconds run below, well before the tracker's 10.
        app.Backend.Delay = TimeSpan.FromSeconds(10);
        square.Click();
        app.App.Run(1);
        var second = square.DisplayedAdInfo.BundleId!;
        square.Click();
        app.App.Run(4);
        Assert.Contains(second, Assert.Single(app.StoreCalls), StringComparison.Ordinal);
    }

    private static List<string> Show(EmbeddedSquare square)
    {
        var events = DirectShows.Record(square);
        square.Show(new Texture(512, 512), new SceneObject("Host"), static _ => { });
        return events;
    }
}
