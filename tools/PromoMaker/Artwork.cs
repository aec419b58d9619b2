/*
 * Renders a game's promotional images with SkiaSharp from its colours, texts and icon names, and
 * returns them as encoded bytes. Still and animated icons share one drawing routine, which takes a
 * phase within the animation loop; stills use phase 0. Icons and banner are built back to front:
 * background with rays and border, then pictures and text. Skia encodes the stills, while
 * ImageSharp assembles the GIF from Skia bitmaps. Asset folder and typeface are shared static
 * state, loaded from beside the program.
 */
using SixLabors.ImageSharp;
using SixLabors.ImageSharp.Formats.Gif;
using SixLabors.ImageSharp.PixelFormats;
using SixLabors.ImageSharp.Processing.Processors.Quantization;
using SkiaSharp;

namespace Driftrow.PromoMaker;

/// <summary>Draws a game's 2D artwork: icon, banner and video title.</summary>
internal static class Artwork
{
    private const int IconSize = 320;
    private const int GifSize = 192;
    private const int GifFrames = 14;
    /// <summary>
    /// Frame delay in hundredths of a second: 14 frames of 9 make a loop of 1.26 seconds.
    /// </summary>
    private const int GifFrameCentiseconds = 9;

    /// <summary>
    /// Must stay above the typeface, because static fields are initialised in textual order and the
    /// font path is built from this one.
    /// </summary>
    private static readonly string assets = Path.Combine(AppContext.BaseDirectory, "assets");
    private static readonly SKTypeface typeface = SKTypeface.FromFile(Path.Combine(assets, "fonts", "Fredoka-SemiBold.ttf"));

    public static byte[] Icon(SisterGame game) => Encode(DrawIcon(game, IconSize, 0), SKEncodedImageFormat.Png);

    public static byte[] PageIcon(SisterGame game) => Encode(DrawIcon(game, IconSize, 0), SKEncodedImageFormat.Webp);

    public static byte[] AnimatedIcon(SisterGame game)
    {
        using var gif = new Image<Rgba32>(GifSize, GifSize);
        for (var i = 0; i < GifFrames; i++)
        {
            // The phase runs from 0 to 13/14 and stops short of 1, which would repeat the first
            // frame and make the loop hesitate.
            using var bitmap = DrawIcon(game, GifSize, (float)i / GifFrames);
            // GIF pixels are either fully transparent or opaque.
            var pixels = Array.ConvertAll(
                bitmap.Pixels,
                static pixel => pixel.Alpha < 128 ? default : new Rgba32(pixel.Red, pixel.Green, pixel.Blue)
            );
            using var frame = Image.LoadPixelData(pixels, GifSize, GifSize);
            // The delay is set on the frame that AddFrame returns, which belongs to the GIF, not
            // on the temporary image.
            gif.Frames.AddFrame(frame.Frames.RootFrame).Metadata.GetGifMetadata().FrameDelay = GifFrameCentiseconds;
        }

        // A new image starts with one blank frame. It can go only now, since an image must keep at
        // least one frame.
        gif.Frames.RemoveFrame(0);
        // Zero means that the GIF loops forever.
        gif.Metadata.GetGifMetadata().RepeatCount = 0;
        using var file = new MemoryStream();
        // Each frame gets its own palette, and without dithering flat areas do not flicker between
        // frames.
        gif.SaveAsGif(
            file,
            new GifEncoder { ColorTableMode = GifColorTableMode.Local, Quantizer = new WuQuantizer(new QuantizerOptions { Dither = null }) }
        );
        return file.ToArray();
    }

    /// <summary>Draws the 320 x 50 banner at triple resolution. The upper right corner stays free for the "Ad" label.</summary>
    public static byte[] Banner(SisterGame game)
    {
        // Not disposed here, because Encode takes ownership.
        var bitmap = new SKBitmap(960, 150);
        using var canvas = new SKCanvas(bitmap);
        using var background = new SKRoundRect(new SKRect(left: 3, top: 3, right: 957, bottom: 147), 30);
        DrawBackground(canvas, background, game, new SKPoint(90, 75), 0, border: 6);
        DrawImage(canvas, game.Icon, new SKPoint(88, 75), 120, -8);
        DrawTitle(canvas, game, new SKPoint(166, 68), 64, SKTextAlign.Left);
        using var font = new SKFont(typeface, 48);
        using var ink = new SKPaint { Color = SKColor.Parse(game.TextColor), IsAntialias = true };
        canvas.DrawText(game.Slogan, 164, 127, SKTextAlign.Left, font, ink);
        using var button = new SKRoundRect(new SKRect(left: 660, top: 14, right: 828, bottom: 80), 33);
        canvas.DrawRoundRect(button, ink);
        ink.Color = SKColors.White;
        canvas.DrawText("Play", button.Rect.MidX, 62, SKTextAlign.Center, font, ink);
        DrawImage(canvas, game.BannerIcons[0], new SKPoint(600, 46), 62, -12);
        // At this tilt the picture's top edge is at about y = 72, below the free corner. The game
        // needs at least two banner icons.
        DrawImage(canvas, game.BannerIcons[1], new SKPoint(895, 108), 62, 10);
        return Encode(bitmap, SKEncodedImageFormat.Png);
    }

    /// <summary>Draws the game's name in white with a dark outline. The position is on the baseline.</summary>
    public static void DrawTitle(SKCanvas canvas, SisterGame game, SKPoint position, float size, SKTextAlign align)
    {
        using var font = new SKFont(typeface, size);
        using var paint = new SKPaint
        {
            Color = SKColor.Parse(game.TextColor),
            IsAntialias = true,
            Style = SKPaintStyle.StrokeAndFill,
            StrokeWidth = size * 0.2f,
            StrokeJoin = SKStrokeJoin.Round,
        };
        // The first pass, shifted down by 6% of the size, thickens the lower edge. The white fill
        // comes last to cover the half of the stroke that lies inside the letters.
        canvas.DrawText(game.Name, position.X, position.Y + (size * 0.06f), align, font, paint);
        canvas.DrawText(game.Name, position.X, position.Y, align, font, paint);
        paint.Color = SKColors.White;
        paint.Style = SKPaintStyle.Fill;
        canvas.DrawText(game.Name, position.X, position.Y, align, font, paint);
    }

    /// <param name="phase">From 0 to 1 over one loop of the animation.</param>
    private static SKBitmap DrawIcon(SisterGame game, int size, float phase)
    {
        var bitmap = new SKBitmap(size, size);
        using var canvas = new SKCanvas(bitmap);
        // From here on coordinates run from 0 to 100 at any pixel size. The border, 5 wide and
        // centred 2.5 from the edge, just touches the edge.
        canvas.Scale(size / 100f);
        using var background = new SKRoundRect(new SKRect(left: 2.5f, top: 2.5f, right: 97.5f, bottom: 97.5f), 23);
        DrawBackground(canvas, background, game, new SKPoint(50, 50), phase, border: 5);
        var swing = MathF.Sin(phase * MathF.Tau);
        // Squaring gives both sides of the swing the same lift and growth: phases 0.25 and 0.75
        // both raise the picture by 3 and enlarge it to 73, tilted by 12 and -12 degrees.
        DrawImage(canvas, game.Icon, new SKPoint(50, 50 - (3 * swing * swing)), 68 + (5 * swing * swing), 12 * swing);
        return bitmap;
    }

    private static void DrawBackground(
        SKCanvas canvas,
        SKRoundRect background,
        SisterGame game,
        SKPoint raysCenter,
        float phase,
        float border
    )
    {
        const int Rays = 10;
        using var gradient = SKShader.CreateLinearGradient(
            default,
            new SKPoint(0, background.Rect.Bottom),
            [SKColor.Parse(game.TopColor), SKColor.Parse(game.BottomColor)],
            SKShaderTileMode.Clamp
        );
        using var fill = new SKPaint { Shader = gradient, IsAntialias = true };
        using var white = new SKPaint { Color = SKColors.White.WithAlpha(56), IsAntialias = true };
        canvas.DrawRoundRect(background, fill);
        canvas.Save();
        canvas.ClipRoundRect(background, antialias: true);
        // The radius is the full background width, so that rays from an off-centre point still
        // reach the far corners; the clip trims the rest.
        var rayBounds = SKRect.Inflate(SKRect.Create(raysCenter, default), background.Width, background.Width);
        // Rays are 18 degrees wide and 36 apart. A whole loop turns them by one spacing, so phase
        // 1 would look like phase 0.
        for (var ray = 0; ray < Rays; ray++)
            canvas.DrawArc(rayBounds, (ray + phase) * 360 / Rays, 180f / Rays, useCenter: true, white);
        // Lifts the clip, which would otherwise cut off the outer half of the border.
        canvas.Restore();
        white.Color = SKColors.White;
        white.Style = SKPaintStyle.Stroke;
        white.StrokeWidth = border;
        canvas.DrawRoundRect(background, white);
    }

    private static void DrawImage(SKCanvas canvas, string icon, SKPoint center, float size, float degrees)
    {
        using var image = SKImage.FromEncodedData(Path.Combine(assets, "icons", $"{icon}.webp"));
        using var shadow = SKImageFilter.CreateDropShadow(0, size * 0.04f, size * 0.025f, size * 0.025f, SKColors.Black.WithAlpha(80));
        using var paint = new SKPaint { ImageFilter = shadow };
        canvas.Save();
        // Moving the origin first makes the picture turn about its own centre.
        canvas.Translate(center);
        canvas.RotateDegrees(degrees);
        canvas.DrawImage(
            image,
            SKRect.Create(-size / 2, -size / 2, size, size),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear),
            paint
        );
        canvas.Restore();
    }

    /// <summary>
    /// Disposes the bitmap, so callers must not use it afterwards. The quality of 90 matters for
    /// WebP; PNG is lossless.
    /// </summary>
    private static byte[] Encode(SKBitmap bitmap, SKEncodedImageFormat format)
    {
        using (bitmap)
        {
            using var data = bitmap.Encode(format, 90);
            return data.ToArray();
        }
    }
}
