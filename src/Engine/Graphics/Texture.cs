using SkiaSharp;

namespace Driftrow.Engine.Graphics;

/// <summary>
/// An image as plain pixels, top row first. The graphics device uploads it when it is first drawn, and again after <see cref="Apply"/>.
/// </summary>
public class Texture : IGpuResource
{
    public const int AllMipLevels = -1;

    private uint[]? pixels;

    /// <param name="width">Width in pixels.</param>
    /// <param name="height">Height in pixels.</param>
    /// <param name="pixels">Colours as <see cref="Color.Packed"/>; null for a transparent texture.</param>
    public Texture(int width, int height, uint[]? pixels = null)
    {
        if (width <= 0 || height <= 0)
            throw new ArgumentOutOfRangeException(nameof(width), $"A picture can't measure {width} x {height}.");
        if (pixels != null && pixels.Length != width * height)
            throw new ArgumentException("The pixels don't fill the picture.", nameof(pixels));
        Width = width;
        Height = height;
        this.pixels = pixels;
    }

    /// <summary>A 1 x 1 white texture, used where no texture is set.</summary>
    public static Texture White { get; } = new(1, 1, [Color.White.Packed]) { Name = "white" };

    public string Name { get; set; } = "";

    public int Width { get; }

    public int Height { get; }

    /// <summary>The colours; call <see cref="Apply"/> after changing them.</summary>
    public virtual uint[] Pixels => pixels ??= new uint[Width * Height];

    /// <summary>Whether the texture is sampled with linear filtering and mipmaps.</summary>
    public bool IsSmooth { get; init; } = true;

    /// <summary>Whether the texture wraps around at its edges instead of being clamped.</summary>
    public bool Repeats { get; init; }

    /// <summary>The pixel format of a render target. For other textures it is only recorded, like the next two.</summary>
    public TextureFormat Format { get; init; } = TextureFormat.RGBA32;

    public int MipCount { get; init; } = AllMipLevels;

    public bool IsLinear { get; init; }

    /// <summary>Incremented by each <see cref="Apply"/>.</summary>
    public int Version { get; private set; }

    object? IGpuResource.GpuHandle { get; set; }

    /// <summary>Whether desktop GPUs support the format.</summary>
    public static bool Supports(TextureFormat format) => format is TextureFormat.RGB24 or TextureFormat.RGBA32 or TextureFormat.RG32;

    /// <summary>Reads a PNG, JPEG, GIF (first frame) or WebP file.</summary>
    /// <returns>Null if the bytes are not a complete image, or exceed <see cref="ImageLimits"/>.</returns>
    public static Texture? Decode(byte[] file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec == null || !ImageLimits.IsWithinLimits(codec.Info))
            return null;
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var bitmap = new SKBitmap(info);
        if (codec.GetPixels(info, bitmap.GetPixels()) != SKCodecResult.Success)
            return null;
        var pixels = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan()).ToArray();
        return new Texture(info.Width, info.Height, pixels);
    }

    /// <summary>Encodes the texture as a PNG file.</summary>
    public byte[] EncodePng()
    {
        using var bitmap = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        Pixels.CopyTo(System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan()));
        using var encoded = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return encoded.ToArray();
    }

    /// <summary>Marks the pixels as changed, so that they are uploaded again.</summary>
    public void Apply() => Version++;
}
