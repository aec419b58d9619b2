using SkiaSharp;

namespace Driftrow.Engine.Graphics;

/// <summary>Limits for the size that an image file claims, checked before decoding: a few bytes can claim gigabytes.</summary>
public static class ImageLimits
{
    /// <summary>The longest side of an image, in pixels.</summary>
    public const int MaxSide = 2048;

    /// <summary>The maximum total of pixels over all frames of an animation.</summary>
    public const long MaxAnimationPixels = 32_000_000;

    internal static bool IsWithinLimits(SKImageInfo info) => info is { Width: > 0 and <= MaxSide, Height: > 0 and <= MaxSide };
}
