/*
 * Plays small films and broken files on a headless app and tells from pixels and events what the
 * player did. The constructor points the player at a texture and notes each Ended or Failed in a
 * list. A test hands bytes to Play, which writes them to disk and starts the player, then lets the
 * app run. ShownFrame reads the frame back from the texture's first row.
 */
using System.IO;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Video;
using SkiaSharp;

namespace Driftrow.Tests.Video;

public sealed class VideoPlayerTests : IDisposable
{
    /// <summary>
    /// At 100 ms a frame, 20 frames make a film of 2 seconds, on which the run times below rest.
    /// </summary>
    private const int Frames = 20;

    private readonly HeadlessApp app = new();
    /// <summary>
    /// Half as wide as the film's 32 pixels, so one red pixel here stands for two red columns:
    /// frame 12 gives 6 pixels, and ShownFrame doubles them. It therefore yields even numbers.
    /// </summary>
    private readonly Texture target = new(16, 16);
    private readonly List<string> events = [];
    private readonly VideoPlayer player;

    public VideoPlayerTests()
    {
        player = new SceneObject("Player").Add<VideoPlayer>(p => p.Target = target);
        player.Ended += () => events.Add("ended");
        player.Failed += _ => events.Add("failed");
    }

    /// <summary>Each frame adds a red column to the one before, so later frames build on earlier ones.</summary>
    private int ShownFrame => Enumerable.Range(0, target.Width).Count(x => Color.FromPacked(target.Pixels[x]).R > 0.5f) * 2;

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData(30)]
    [InlineData(4)]
    public void A_video_follows_real_time_at_any_step_rate_and_ends_once(int stepsPerSecond)
    {
        Clock.TargetRate = stepsPerSecond;
        // With game time scaled to nothing, the film can only get ahead by real time.
        Clock.Scale = 0;
        Play(Film());
        app.Step();
        app.Run(1.25);
        // 1.25 seconds are 12 or 13 frames of 100 ms.
        Assert.InRange(ShownFrame, 10, 14);
        Assert.Empty(events);
        app.Run(3);
        Assert.Equal(["ended"], events);
    }

    [Fact]
    public void A_looping_video_starts_over_and_a_disabled_player_pauses()
    {
        player.IsLooping = true;
        Play(Film());
        app.Run(2.5);
        var shown = ShownFrame;
        // 2.5 seconds are one round of 2 and then half a second, about frame 5.
        Assert.InRange(shown, 4, 6);
        player.Enabled = false;
        app.Run(5);
        // The 5 seconds would have held two more rounds, so an unchanged frame and count show the
        // pause.
        Assert.Equal((shown, 1), (ShownFrame, events.Count));
    }

    [Theory]
    [InlineData("still", "")]
    [InlineData("half", "failed")]
    [InlineData("text", "failed")]
    [InlineData("empty", "failed")]
    [InlineData("huge", "failed")]
    public void Other_files_stand_still_or_stop_once(string kind, string expected)
    {
        Play(
            kind switch
            {
                "still" => new Texture(3, 3).EncodePng(),
                "half" => Film()[..(Film().Length / 2)],
                "text" => "<html/>"u8.ToArray(),
                "huge" => new Texture(ImageLimits.MaxSide + 1, 1).EncodePng(),
                _ => [],
            }
        );
        app.Run(4);
        // Joining the events also catches repeats, as two failures would read "failedfailed".
        Assert.Equal(expected, string.Concat(events));
    }

    private static byte[] Film()
    {
        var frames = Enumerable
            .Range(1, Frames)
            .Select(static columns =>
            {
                var bitmap = new SKBitmap(32, 32);
                bitmap.Erase(SKColors.Black);
                // Frame n is red from column 0 up to, but without, column n.
                bitmap.Erase(SKColors.Red, new SKRectI(left: 0, top: 0, columns, bottom: 32));
                return new SKWebpEncoderFrame(bitmap, TimeSpan.FromMilliseconds(100));
            });
        return SKWebpEncoder.EncodeAnimated([.. frames], new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossless, 50))!.ToArray();
    }

    private void Play(byte[] content)
    {
        var path = Path.Combine(AppInfo.PersistentDataPath, "video.mp4");
        File.WriteAllBytes(path, content);
        player.Play(path);
    }
}
