namespace Driftrow.Engine.Graphics;

/// <summary>The pixel format that a caller asks for. In memory a <see cref="Texture"/> always has four bytes a pixel.</summary>
public enum TextureFormat
{
    RGB24 = 1,
    RGBA32 = 2,

    /// <summary>A compressed format of phone GPUs.</summary>
    ETC2 = 3,

    /// <summary>A compressed format of phone GPUs.</summary>
    ASTC = 4,

    /// <summary>Four 16-bit floats; for render targets.</summary>
    RGBAHalf = 17,

    /// <summary>Red and green, 8 bits each; for render targets.</summary>
    RG16 = 62,

    RG32 = 72,
}
