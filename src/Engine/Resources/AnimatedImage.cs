using System.Runtime.InteropServices;
using Driftrow.Engine.Graphics;
using SkiaSharp;

namespace Driftrow.Engine.Resources;

/// <summary>Decodes a GIF into fully composited frames and their durations.</summary>
public static class AnimatedImage
{
    /// <summary>The delay in milliseconds that browsers use for frames that specify 10 ms or less.</summary>
    private const int DefaultDelayMilliseconds = 100;

    /// <summary>Reads the frames, up to a limit. May run on any thread.</summary>
    /// <param name="file">The content of the file.</param>
    /// <param name="limit">The most frames to read.</param>
    /// <param name="allowsDamage">Whether a damaged image gives the frames before the damage, instead of none.</param>
    /// <returns>Empty when the bytes are not an image, or the image exceeds <see cref="ImageLimits"/>.</returns>
    public static IReadOnlyList<(Texture Picture, float Seconds)> Decode(byte[] file, int limit = int.MaxValue, bool allowsDamage = false)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec == null || !ImageLimits.IsWithinLimits(codec.Info))
            return [];
        var count = Math.Clamp(codec.FrameCount, 1, limit);
        if ((long)count * codec.Info.Width * codec.Info.Height > ImageLimits.MaxAnimationPixels)
            return [];
        var frames = new List<(Texture, float)>();
        using var canvas = new SKBitmap(new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        var delays = codec.FrameInfo;
        for (var i = 0; i < count; i++)
        {
            // The canvas still holds the previous frame, so a frame that builds on it can reuse it.
            var priorFrame = i > 0 && delays[i].RequiredFrame == i - 1 ? i - 1 : -1;
            var result = codec.GetPixels(canvas.Info, canvas.GetPixels(), new SKCodecOptions(i, priorFrame));
            if (result != SKCodecResult.Success)
                return allowsDamage ? frames : [];
            var pixels = MemoryMarshal.Cast<byte, uint>(canvas.GetPixelSpan()).ToArray();
            frames.Add((new Texture(canvas.Width, canvas.Height, pixels), (float)SecondsOf(delays.ElementAtOrDefault(i))));
        }

        return frames;
    }

    internal static double SecondsOf(SKCodecFrameInfo frame) => (frame.Duration > 10 ? frame.Duration : DefaultDelayMilliseconds) / 1000.0;
}
