using System.Runtime.InteropServices;
using Driftrow.Engine.Graphics;
using SkiaSharp;

namespace Driftrow.Engine.Resources;

/// <summary>The frames of a GIF, each as it looks on top of those before it, and how long it stays.</summary>
public static class AnimatedImage
{
    /// <summary>What web browsers show frames for that ask for no time, or next to none.</summary>
    private const int UsualDelay = 100;

    /// <summary>Reads the frames, up to a limit. May run on any thread.</summary>
    /// <returns>None when the bytes are no picture, a frame is incomplete, or they exceed <see cref="ImageLimits"/>.</returns>
    public static IReadOnlyList<(Texture Picture, float Seconds)> Decode(byte[] file, int limit = int.MaxValue)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec == null || !ImageLimits.Allow(codec.Info))
            return [];
        var count = Math.Clamp(codec.FrameCount, 1, limit);
        if ((long)count * codec.Info.Width * codec.Info.Height > ImageLimits.MaxAnimationPixels)
            return [];
        var frames = new List<(Texture, float)>();
        using var canvas = new SKBitmap(new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        var delays = codec.FrameInfo;
        for (var i = 0; i < count; i++)
        {
            // A frame drawn onto the one before it finds that one still on the canvas.
            var below = i > 0 && delays[i].RequiredFrame == i - 1 ? i - 1 : -1;
            var result = codec.GetPixels(canvas.Info, canvas.GetPixels(), new SKCodecOptions(i, below));
            if (result != SKCodecResult.Success)
                return [];
            var pixels = MemoryMarshal.Cast<byte, uint>(canvas.GetPixelSpan()).ToArray();
            frames.Add((new Texture(canvas.Width, canvas.Height, pixels), (float)SecondsOf(delays.ElementAtOrDefault(i))));
        }

        return frames;
    }

    internal static double SecondsOf(SKCodecFrameInfo frame) => (frame.Duration > 10 ? frame.Duration : UsualDelay) / 1000.0;
}
