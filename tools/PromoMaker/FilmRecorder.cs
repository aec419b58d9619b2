/*
 * Turns a game's promo film into the bytes of an animated WebP. Record starts a headless app on
 * the shared graphics device, builds the film, then for each frame sets the film's time, steps the
 * app, renders the camera and copies the target's pixels. Compose makes the bitmap for a frame and
 * draws the title late in the film. The bitmaps stay alive until the encoder has run.
 */
using System.Runtime.InteropServices;
using Driftrow.Engine.Desktop;
using Driftrow.Engine.Desktop.Window;
using Driftrow.Engine.Headless;
using SkiaSharp;

namespace Driftrow.PromoMaker;

/// <summary>Renders a film with the game's own renderer, frame by frame, into an animated WebP.</summary>
internal sealed class FilmRecorder : IDisposable
{
    private const int Size = 512;
    private const int FramesPerSecond = 20;
    private const int Seconds = 5;
    private const float Quality = 55;
    private const float TitleStartTime = 3.7f;

    private readonly DesktopWindow window = new("PromoMaker", size: (Size, Size));
    private readonly DesktopGraphicsDevice graphics = new() { DrawsOnlyScreenshots = true };

    public byte[] Record(SisterGame game)
    {
        using var app = new HeadlessApp(platform: new HostPlatform { Graphics = graphics });
        // Matches the film's rate, so one Step goes with the 1/20 s that SetTime moves on.
        Clock.TargetRate = FramesPerSecond;
        var film = game.CreateFilm();
        var target = film.Camera.Target = new RenderTarget(Size, Size);
        var frames = new List<SKBitmap>();
        // Poses the scene at time 0 before the first steps, because tracks set positions and
        // scales only when SetTime runs.
        film.SetTime(0);
        app.Step(2);
        // Makes 100 frames, at times 0 to 4.95 s.
        for (var i = 0; i < Seconds * FramesPerSecond; i++)
        {
            var time = (float)i / FramesPerSecond;
            film.SetTime(time);
            app.Step();
            film.Camera.Render();
            frames.Add(Compose(target.Pixels, game, time));
        }

        using var data = SKWebpEncoder.EncodeAnimated(
            [.. frames.Select(static frame => new SKWebpEncoderFrame(frame, TimeSpan.FromSeconds(1.0 / FramesPerSecond)))],
            new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, Quality)
        );
        frames.ForEach(static frame => frame.Dispose());
        return data?.ToArray() ?? throw new InvalidOperationException($"The film of {game.Name} could not be encoded.");
    }

    public void Dispose() => window.Dispose();

    private static SKBitmap Compose(uint[] pixels, SisterGame game, float time)
    {
        var frame = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Opaque));
        var destination = MemoryMarshal.Cast<byte, uint>(frame.GetPixelSpan());
        // Forces the top byte, which is alpha in little-endian RGBA, to 255 to suit the opaque
        // bitmap.
        for (var i = 0; i < pixels.Length; i++)
            destination[i] = pixels[i] | 0xFF000000;
        // The first titled frame is at 3.75 s, where the easing gives about 0.55 and a text size
        // near 38.
        if (time <= TitleStartTime)
            return frame;
        using var canvas = new SKCanvas(frame);
        Artwork.DrawTitle(
            canvas,
            game,
            new SKPoint(Size / 2, Size - 36),
            70 * Films.Film.EaseOutBack(time, TitleStartTime),
            SKTextAlign.Center
        );
        return frame;
    }
}
