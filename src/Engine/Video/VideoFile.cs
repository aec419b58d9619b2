using System.Buffers.Binary;
using System.IO;
using System.Runtime.InteropServices;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Resources;
using SkiaSharp;

namespace Driftrow.Engine.Video;

/// <summary>
/// An animated WebP or GIF file, or a still image, decoded one frame at a time. The format is detected from the content. Not thread-safe.
/// </summary>
public sealed class VideoFile : IDisposable
{
    private const long MaxFileBytes = 64 << 20;

    /// <summary>Bounds the work of one call when frames build on each other and the reader has fallen behind.</summary>
    private const int MaxFramesPerCall = 8;

    private readonly SKCodec codec;
    private readonly SKCodecFrameInfo[] frames;
    private readonly double[] endTimes;
    private SKBitmap? canvas;
    private int decodedFrame = -1;

    private VideoFile(SKCodec codec)
    {
        this.codec = codec;
        frames = codec.FrameInfo;
        (Width, Height) = (codec.Info.Width, codec.Info.Height);
        var end = 0.0;
        endTimes = frames.Length < 2 ? [double.PositiveInfinity] : [.. frames.Select(frame => end += AnimatedImage.SecondsOf(frame))];
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>The duration in seconds; infinite for a still image.</summary>
    public double Duration => endTimes[^1];

    /// <exception cref="IOException">The file is unreadable, not an image or video, truncated or too large.</exception>
    public static VideoFile Open(string path)
    {
        var file = new FileInfo(path);
        if (!file.Exists || file.Length is 0 or > MaxFileBytes)
            throw new IOException("The file is missing, empty or too large.");
        using var data = SKData.Create(path) ?? throw new IOException("The file cannot be read.");
        if (IsTruncatedWebP(data.AsSpan()))
            throw new IOException("The file is cut short.");
        var codec = SKCodec.Create(data) ?? throw new IOException("The file is no image or video.");
        if (ImageLimits.IsWithinLimits(codec.Info))
            return new VideoFile(codec);
        codec.Dispose();
        throw new IOException($"The video is larger than {ImageLimits.MaxSide} pixels a side.");
    }

    public int FrameAt(double seconds)
    {
        var found = Array.BinarySearch(endTimes, seconds);
        return Math.Min(found < 0 ? ~found : found + 1, endTimes.Length - 1);
    }

    /// <summary>Decodes a frame, scaled to the given size.</summary>
    /// <returns>The frame that was written, which is an earlier one while catching up.</returns>
    /// <exception cref="IOException">The frame is damaged.</exception>
    public int Decode(int frame, uint[] pixels, int width, int height)
    {
        canvas ??= new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        var first = frame;
        while (first > 0 && frames[first].RequiredFrame >= 0 && first != decodedFrame + 1)
            first--;
        for (var next = first; next <= frame && next < first + MaxFramesPerCall; next++)
            DecodeOne(canvas, next);
        using var scaled =
            (width, height) == (Width, Height)
                ? null
                : canvas.Resize(canvas.Info.WithSize(width, height), new SKSamplingOptions(SKFilterMode.Linear));
        MemoryMarshal.Cast<byte, uint>((scaled ?? canvas).GetPixelSpan()).CopyTo(pixels);
        return decodedFrame;
    }

    public void Dispose()
    {
        canvas?.Dispose();
        codec.Dispose();
    }

    /// <summary>Compares the file's length with its header, since the codec would treat a truncated WebP as a shorter video.</summary>
    private static bool IsTruncatedWebP(ReadOnlySpan<byte> file) =>
        file.Length >= 8 && file.StartsWith("RIFF"u8) && BinaryPrimitives.ReadUInt32LittleEndian(file[4..]) > file.Length - 8;

    private void DecodeOne(SKBitmap target, int frame)
    {
        var canReuseCanvas =
            frame > 0
            && frames[frame].RequiredFrame >= 0
            && decodedFrame == frame - 1
            && frames[frame - 1].DisposalMethod != SKCodecAnimationDisposalMethod.RestorePrevious;
        var result = codec.GetPixels(target.Info, target.GetPixels(), new SKCodecOptions(frame, canReuseCanvas ? frame - 1 : -1));
        if (result != SKCodecResult.Success)
            throw new IOException($"Frame {frame} cannot be decoded: {result}.");
        decodedFrame = frame;
    }
}
